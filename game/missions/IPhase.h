#pragma once

#include "base/events/Property.h"
#include "engine/flow/Flow.h"
#include "game/analytics/EventData.h"
#include "game/missions/MissionState.h"

namespace rooftop {

// What analytics tell of a phase.
struct PhaseDetails
{
	bool TrackDetails = false; // the phase is a stage of its own
	std::string PhaseType;
	std::int64_t DurationMilliseconds = 0;
	MissionState State = MissionState::Initialization;
	std::vector<PhaseDetails> NestedDetails;
	EventData Details;
};

// A part of a mission. Its owner prepares it, listens to its end, enters it, leaves it when it has ended, and clears
// it in the end, whatever state it is in:
//
//     co_await phase.Prepare();
//     _end = phase.OnComplete.Subscribe([this] { GoOn(); });  // first, since a phase may end inside `Enter`
//     phase.Enter();
//     phase.Exit();                                           // only now its state is final
//     phase.Clear();
class IPhase : public Referable
{
public:
	virtual ~IPhase() = default;

	Event<> OnComplete;

	virtual float ImpactToProgress() const = 0; // how much the phase counts for the progress of its group
	virtual MissionState State() const = 0;
	virtual PhaseDetails Details() const = 0;
	virtual const Property<float>& Progress() const = 0; // 0 to 1

	virtual Flow<> Prepare() = 0;
	virtual void Clear() = 0; // removes everything that the phase has made
	virtual void Enter() = 0;
	virtual void Exit() = 0;
	virtual void Complete() = 0; // as if it had succeeded
	virtual void Reset() = 0;    // so that it can be prepared again
};

} // namespace rooftop
