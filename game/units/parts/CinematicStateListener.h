#pragma once

#include "base/events/Subscription.h"
#include "game/units/CinematicType.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

struct CinematicSetStateSignal;

// Shows things of a unit only while it takes part in a scripted sequence.
class CinematicStateListener final : public UnitComponent
{
public:
	Map<CinematicType, List<Ref<SceneObject>>> ObjectsForCinematic = Empty;

	void WhenEnabled() override;
	void WhenDisabled() override { _signal.End(); }

	DESCRIBED(CinematicStateListener)

private:
	void SetState(const CinematicSetStateSignal& signal) const;

	Subscription _signal;
};

} // namespace rooftop
