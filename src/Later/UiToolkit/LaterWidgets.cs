using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>What no screen asks of its widgets yet.</summary>
public static class LaterWidgets
{
    extension(AlignFormater formater)
    {
        /// <summary>Takes the children as they stand now, from left to right.</summary>
        public void AutoSelect() => formater._Transforms = [.. formater.Object.Children.ToArray().OrderBy(child => child.LocalPosition.X)];
    }

    extension(CanvasScalerCustom scaler)
    {
        public float _CanvasScaleX => 1;
        public float _CanvasScaleY => 1;

        /// <summary>The pointer's place in the world.</summary>
        public Vector2 GetMousePostion() => World.Current.Input.Position;
    }

    extension(CustomLineRenderer renderer)
    {
        public void SetPositions(Vector2 start, Vector2 end, SceneObject line, float time)
        {
            renderer._Line = line;
            renderer.SetPositions(start, end, time);
        }
    }

    extension(DissolveEdgeFxOld effect)
    {
        /// <summary>Burns the whole picture in a second.</summary>
        public void Animate(float delay) => effect.AnimateProgress(1, 0, 1, delay);
    }

    extension(InfinityScrollView scroll)
    {
        /// <summary>Slides from another row on.</summary>
        public void SlideFrom(int fromIndex, int toIndex, float animationTime)
        {
            scroll.SetCurrentIndex(fromIndex);
            scroll.SlideTo(toIndex, animationTime);
        }
    }

    extension(SaveMouseDown presses)
    {
        public void DoClick()
        {
            if (presses.interactable)
                presses.CLICK.Dispatch();
        }
    }
}
