#pragma once

#include "engine/scene/Component.h"
#include "game/flow/ICutscene.h"
#include "game/flow/ICutsceneRebinder.h"

#include <functional>

namespace rooftop {

class TimelinePlayer;

class AbstractCutscene : public Component, public ICutscene
{
public:
	Ref<TimelinePlayer> Director; // its end is the end of the cutscene

	int RebindersCount() const final;
	void Prepare(Container& services) final;
	void Rebind() final;
	void Play() final;
	void Stop() final;
	void Skip() final;
	void CompleteByCheats() final { GiveBack(); }

	DESCRIBED(AbstractCutscene)

protected:
	// Each with the timeline that it changes.
	virtual void ForEachRebinder(const std::function<void(ICutsceneRebinder&, TimelinePlayer&)>& act) const = 0;

private:
	void Complete();
	void GiveBack();

	bool _isRebound = false;
	int _reboundCount = 0; // how many have been rebound: fewer than all if one failed
	Subscription _end;
};

class Cutscene final : public AbstractCutscene
{
public:
	List<Owned<ICutsceneRebinder>> Rebinders = Empty;

	DESCRIBED(Cutscene)

private:
	void ForEachRebinder(const std::function<void(ICutsceneRebinder&, TimelinePlayer&)>& act) const override;
};

// A part of a longer cutscene, with a timeline of its own.
struct CutsceneRebindBundle
{
	Ref<TimelinePlayer> Director;
	List<Owned<ICutsceneRebinder>> Rebinders = Empty;

	DESCRIBED(CutsceneRebindBundle)
};

class SequentialCutscene final : public AbstractCutscene
{
public:
	List<Owned<CutsceneRebindBundle>> RebindBundleSet = Empty;

	DESCRIBED(SequentialCutscene)

private:
	void ForEachRebinder(const std::function<void(ICutsceneRebinder&, TimelinePlayer&)>& act) const override;
};

} // namespace rooftop
