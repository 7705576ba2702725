/*
 * Runs a cutscene whose timeline acts on proxies until rebinders put the real things in their
 * place. The order is Prepare, Rebind, Play; the end comes from the director or from Stop, and
 * both lead to Complete. `_isRebound` lets Complete act once for each Rebind, and `_reboundCount`
 * tells GiveBack how many rebinders to undo.
 */
#include "game/flow/cutscenes/Cutscene.h"

#include "engine/timeline/TimelinePlayer.h"
#include "game/core/TryTo.h"

namespace rooftop {

DESCRIBE_INTERFACE(ICutsceneRebinder)
DESCRIBE_DERIVED(AbstractCutscene, Component, Director)
DESCRIBE_DERIVED(Cutscene, AbstractCutscene, Rebinders)
DESCRIBE(CutsceneRebindBundle, Director, Rebinders)
DESCRIBE_DERIVED(SequentialCutscene, AbstractCutscene, RebindBundleSet)

int AbstractCutscene::RebindersCount() const
{
	int count = 0;
	ForEachRebinder([&](ICutsceneRebinder&, TimelinePlayer&) { ++count; });
	return count;
}

void AbstractCutscene::Prepare(Container& services)
{
	ForEachRebinder([&](ICutsceneRebinder& rebinder, TimelinePlayer&) { rebinder.Prepare(services); });
}

void AbstractCutscene::Rebind()
{
	// Set before the first rebinder runs, so that Stop still gives things back if one of them
	// throws.
	_isRebound = true;
	_reboundCount = 0;
	ForEachRebinder([this](ICutsceneRebinder& rebinder, TimelinePlayer& timeline) {
		// Counted before the call, so a rebinder that fails halfway is completed too: if the
		// second of three throws, the first two give back.
		++_reboundCount;
		rebinder.Rebind(timeline);
	});
}

void AbstractCutscene::Play()
{
	// Subscribed before Play, so that an end during that call isn't missed.
	_end = Director->Stopped.Subscribe([this] { Complete(); });
	Director->Play();
}

void AbstractCutscene::Stop()
{
	// Stopping the director must not complete the cutscene by way of the subscription. Complete is
	// called below instead, which works without a director too.
	_end.End();
	if (Director)
		Director->Stop();
	Complete();
}

void AbstractCutscene::Skip()
{
	// Read before the jump, or it would equal the duration: a skip 3 seconds into 10 tells 3 and
	// 10.
	const double played = Director->Time();
	const double duration = Director->Duration();
	Director->SetTime(duration);
	Director->Evaluate();
	OnSkip.Tell(played, duration);
}

void AbstractCutscene::Complete()
{
	// The flag is cleared first, so a listener that calls Stop again finds nothing to do.
	if (!std::exchange(_isRebound, false))
		return;
	GiveBack();
	OnComplete.Tell();
}

// All rebinders give back what they took, even if one of them fails.
void AbstractCutscene::GiveBack()
{
	// The count drops to zero at once, so a second call undoes nothing. The walk has the same
	// order as in Rebind, so the first `left` rebinders are those that were reached.
	ForEachRebinder([left = std::exchange(_reboundCount, 0)](ICutsceneRebinder& rebinder, TimelinePlayer&) mutable {
		if (left-- > 0)
			TryTo("give something back after a cutscene", [&] { rebinder.Complete(); });
	});
}

void Cutscene::ForEachRebinder(const std::function<void(ICutsceneRebinder&, TimelinePlayer&)>& act) const
{
	for (const Owned<ICutsceneRebinder>& rebinder : Rebinders)
		act(*rebinder, *Director);
}

void SequentialCutscene::ForEachRebinder(const std::function<void(ICutsceneRebinder&, TimelinePlayer&)>& act) const
{
	// Each rebinder gets the timeline of its own part, not the director of the whole.
	for (const Owned<CutsceneRebindBundle>& part : RebindBundleSet)
		for (const Owned<ICutsceneRebinder>& rebinder : part->Rebinders)
			act(*rebinder, *part->Director);
}

} // namespace rooftop
