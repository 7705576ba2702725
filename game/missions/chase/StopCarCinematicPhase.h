#pragma once

#include "game/missions/IPhaseConfig.h"
#include "game/units/AnimatorEventName.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct QuickTimeEventConfiguration;

// The hero stands on the car that he chases. He jumps off, and two webs drag him along while the player brakes it by his
// buttons. If he is too slow, it drives on.
struct StopCarCinematicPhaseConfig : IPhaseConfig
{
	float SitOnCarDuration = 0.3f; // seconds until he looks ahead
	AnimatorTriggerInfo JumpFromCarAnimation;
	AnimatorTriggerInfo StopCarIdleAnimation;
	AnimatorTriggerInfo StopCarSuccessAnimation;
	AnimatorTriggerInfo StopCarFailAnimation;
	std::shared_ptr<const QuickTimeEventConfiguration> StopCarQTE;
	AnimatorEventName WebSpawnLeftEvent; // told by the animation of the jump
	AnimatorEventName WebSpawnRightEvent;
	bool EnableAutoQteComplete = false; // if true, a player who is too slow succeeds all the same

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(StopCarCinematicPhaseConfig)
};

} // namespace rooftop
