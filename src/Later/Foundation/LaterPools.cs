/*
 * Finds scene objects by tag, component or name, and creates, arranges, delays and destroys them.
 * The two scene-wide searches collect first and then sort with CompareSceneObjects, while the
 * searches below one object keep the order in which they meet things. The layout methods copy or
 * convert rectangles, and the private helpers do the work behind EnableChildern, DisableChildern
 * and Execute.
 */
using System.Globalization;
using Velmarin.Game.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Ways to find and arrange scene objects that nothing takes yet.</summary>
public static class LaterPools
{
    extension(MonoExtensions)
    {
        public static List<SceneObject> FindSceneObjectsOfTag(string tag)
        {
            var found = new List<SceneObject>();
            Search(World.Current.Scene.Roots);
            // The sort is not stable, so objects with equal names may come in any order.
            found.Sort(CompareSceneObjects);
            return found;

            void Search(ReadOnlySpan<SceneObject> among)
            {
                foreach (var item in among)
                {
                    // Leaves out the whole branch below an inactive object as well.
                    if (!item.ActiveInScene)
                        continue;
                    if (item.Tag == tag)
                        found.Add(item);
                    Search(item.Children);
                }
            }
        }

        public static List<SceneObject> FindSceneObjectsWithComponent<T>()
            where T : Component
        {
            var components = new List<T>();
            World.Current.Scene.FindAll(components);
            // One entry for each component found, so an object that carries several of them is
            // listed as often.
            var found = components.ConvertAll(component => component.Object);
            found.Sort(CompareSceneObjects);
            return found;
        }

        // Follows the current culture, so the order of names can differ from one language setting
        // to another.
        public static int CompareSceneObjects(SceneObject a, SceneObject b) => CultureInfo.CurrentCulture.CompareInfo.Compare(a.Name, b.Name);

        private static IEnumerator<Wait> ExecuteAfterTime(Action action, float delay)
        {
            yield return Wait.Seconds(delay);
            action();
        }

        private static void SetChildrenActive(SceneObject? item, bool active)
        {
            if (item.IsNullOrDestroyed())
                return;
            // Works on a copy, because switching a child may run code that changes the list of
            // children. Only direct children are set; the item itself keeps its state.
            foreach (var child in item.Children.ToArray())
                child.Active = active;
        }
    }

    extension(ObjectFactoryGO)
    {
        /// <summary>The same, shown at a place under a parent; answers its component.</summary>
        public static T? GetInstance<T>(string path, SceneObject parent, Vector3 localPosition)
            where T : Component
        {
            if (ObjectFactoryGO._getNewObject(path) is not { } made)
                return null;
            // The parent comes first because the local position is measured from it, and
            // activation comes last so that the object appears already in place.
            made.SetParent(parent);
            made.LocalPosition = localPosition;
            made.Active = true;
            return made.Get<T>();
        }
    }

    public static void EnableChildern(this SceneObject? item) => SetChildrenActive(item, true);
    public static void DisableChildern(this SceneObject? item) => SetChildrenActive(item, false);

    /// <summary>Moves the pivot within the rectangle, which stays where it is.</summary>
    public static void SetPivot(this LayoutRect? rect, Vector2 pivot)
    {
        if (rect is null)
            return;
        // The distance the pivot travels: in a rectangle of 200 by 100, going from (0.5, 0.5) to
        // (0, 0.5) gives (-100, 0). Moving the object by as much keeps the rectangle still.
        var way = rect.Size * (pivot - rect.Pivot);
        // Read before the pivot is set, so the result is right even if that setter moves the
        // object.
        var place = rect.Object.LocalPosition;
        rect.Pivot = pivot;
        rect.Object.LocalPosition = place + new Vector3(way, 0);
    }

    public static void SetFillParent(this LayoutRect? rect) => rect?.Fill();

    /// <summary>
    /// Pivot and scale stay as they were; CopySize takes those over but leaves the anchors.
    /// </summary>
    public static void CopyFrom(this LayoutRect rect, LayoutRect other) =>
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) =
        (other.AnchorMin, other.AnchorMax, other.SizeDelta, other.AnchoredPosition);

    public static void CopySize(this LayoutRect rect, LayoutRect other)
    {
        // SizeDelta receives the other's Size rather than its SizeDelta, as the anchors of the two
        // may differ.
        rect.Object.LocalScale = other.Object.LocalScale;
        (rect.SizeDelta, rect.AnchoredPosition, rect.Pivot) = (other.Size, other.AnchoredPosition, other.Pivot);
    }

    public static void CopyFrom(this ImageGraphic image, ImageGraphic other) =>
        (image.Sprite, image.Mode, image.FillAmount, image.FillMethod, image.KeepAspect, image.Color) =
        (other.Sprite, other.Mode, other.FillAmount, other.FillMethod, other.KeepAspect, other.Color);

    /// <summary>The anchored position at which one rectangle lies over another on the screen.</summary>
    public static Vector2 SwitchToRectTransform(this LayoutRect from, LayoutRect to, bool centerX)
    {
        // The offset of one object as seen from the other, to which the other's own anchored
        // position is added: (30, -10) from a target at (100, 50) gives (130, 40).
        var local = to.Object.ToLocal(from.Object.Position);
        var place = new Vector2(local.X, local.Y) + to.AnchoredPosition;
        // Makes up for an anchor off the middle: with a width of 80, an anchor at 0 adds 40, one
        // at 0.5 nothing, and one at 1 takes 40 away.
        if (centerX)
            place.X += (0.5f - from.AnchorMin.X) * from.Width;
        return place;
    }

    /// <summary>
    /// Cuts towards zero, so 1.7 gives 1 and -1.7 gives -1.
    /// </summary>
    public static int X(this Vector2 vector) => (int)vector.X;
    public static int Y(this Vector2 vector) => (int)vector.Y;

    /// <summary>The first direct child with the tag.</summary>
    public static SceneObject? FindChildByTag(this SceneObject? parent, string tag)
    {
        if (parent is null || tag.Length == 0)
            return null;
        foreach (var child in parent.Children)
        {
            if (child.Tag == tag)
                return child;
        }

        return null;
    }

    public static T? GetComponentInChildrenByName<T>(this SceneObject item, string name)
        where T : Component
    {
        var components = new List<T>();
        item.GetAll(components);
        // The first match wins, and null means that no component found sits on an object of that
        // name.
        return components.Find(component => component.Object.Name == name);
    }

    /// <summary>Runs the action once after seconds of game time, unless the host is deactivated before.</summary>
    public static Routine Execute(this Component host, Action action, float delay) => host.Run(ExecuteAfterTime(action, delay));

    /// <summary>Does nothing for what is missing or gone.</summary>
    public static void DestroySave(this SceneObject? thing)
    {
        if (!thing.IsNullOrDestroyed())
            thing.Destroy();
    }

    public static void DestroySave(this Component? thing)
    {
        if (!thing.IsNullOrDestroyed())
            thing.Destroy();
    }

    /// <summary>Everything of a kind on and below the object, then the object's own once more.</summary>
    public static List<T> GetComponentsWithChildren<T>(this SceneObject item, bool includeInactive)
        where T : class
    {
        var all = new List<T>();
        item.GetAll(all, includeInactive);
        // An object with one match of its own and one on each of two active children gives four
        // entries, its own twice. Count or change entries with that in mind.
        if (item.Get<T>() is { } own)
            all.Add(own);
        return all;
    }
}
