using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.TopBar;

/// <summary>Holds a picture of the top bar at its place in the order of drawing.</summary>
public sealed class MeshOrder : RendererSortingLayer;
