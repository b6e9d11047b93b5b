namespace Velmarin.Platform;

/// <summary>There is no store to review in: each step only ends as set.</summary>
public sealed class LocalReview : IReview
{
    /// <summary>Refuse: there is no store.</summary>
    public Mood Mood { get; set; }

    public void Request(Action<ReviewError> done) => Answer(done, ReviewError.RequestFailed);

    public void Launch(Action<ReviewError> done) => Answer(done, ReviewError.LaunchFailed);

    private void Answer(Action<ReviewError> done, ReviewError failure) => StandIns.Later(() =>
    {
        if (Mood != Mood.Silent)
            done(Mood switch { Mood.Refuse => ReviewError.StoreNotFound, Mood.Fail => failure, _ => ReviewError.None });
    });
}
