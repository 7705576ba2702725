/*
 * Scrolls a row of rewards, either straight to one level or in a slow pass over the whole track.
 * Both movements run as a flow in _moving, and each new one first goes through EndShow, which
 * stops the old one and pays out its callback.
 */
#include "ui/progress/RewardRow.h"

#include "engine/canvas/Rectangle.h"
#include "engine/canvas/ScrollView.h"
#include "engine/flow/Waits.h"

namespace rooftop {

DESCRIBE(MoveScrollConfig, StartDelay, Duration, Ease, Loop)
DESCRIBE_DERIVED(RewardRow, ViewPart, ScrollView, CellSize, MoveScroll)

float RewardRow::Place() const { return ScrollView->Position().x; }

float RewardRow::Width() const { return ScrollView->Content->Size().x; }

void RewardRow::SetPlace(float x) { ScrollView->SetPosition({x, ScrollView->Position().y}); }

void RewardRow::SnapTo(int level)
{
	EndShow();
	ScrollView->StopMovement();
	_moving.Start(Snap(level));
}

Flow<> RewardRow::Snap(int level)
{
	co_await Frames(2);
	// With cells of 100, level 5 gives -200, and level 2 would give 100 but is held at 0.
	SetPlace(std::max(-Width(), std::min(-CellSize * static_cast<float>(level - 3), 0.0f)));
}

void RewardRow::ShowAll(int count, const CompleteAction& onComplete)
{
	EndShow();
	_onShown = onComplete;
	_moving.Start(ScrollOver(count));
}

Flow<> RewardRow::ScrollOver(int count)
{
	co_await Frames(2);
	SetPlace(-Width());
	// Ten rewards have nine steps between them, so 0.2 seconds a cell makes 1.8.
	const float seconds = MoveScroll.Duration * static_cast<float>(count - 1);
	auto read = [](const rooftop::ScrollView& view) { return view.Position().x; };
	auto set = [this](rooftop::ScrollView&, float x) { SetPlace(x); };
	_show = Sequence::Create();
	_show.Pause(MoveScroll.StartDelay).Append(Tween::To(*ScrollView, read, set, 0.0f, seconds).SetEase(MoveScroll.Ease));
	_show.SetLoops(MoveScroll.Loop).SetUnscaled().SetTarget(*this).OnKill([this] { EndShow(); });
}

void RewardRow::EndShow()
{
	// The callback is taken out before the kill, because the kill handler calls EndShow again and
	// would otherwise run it twice.
	const CompleteAction onShown = std::exchange(_onShown, {});
	_show.Kill();
	_moving.Stop();
	if (onShown)
		onShown();
}

} // namespace rooftop
