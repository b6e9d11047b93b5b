using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.TopBar;

/// <summary>Holds a picture of the top bar at its place in the order of drawing.</summary>
public sealed class MeshOrder : RendererSortingLayer;
