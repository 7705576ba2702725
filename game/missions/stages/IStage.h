#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

class ContentReader;
class IMissionInfo;

// A part of a staged mission as its author wrote it, such as a fight or a talk. There is one class for each kind:
//
//     void DelayStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
//     {
//         AddPhase<DelayPhaseConfig>(phases).Duration = Duration;
//     }
struct IStage : Polymorphic
{
	virtual void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const = 0;

	// Tells what its author forgot, as `MissionConfig::Check` does.
	virtual void Check(ContentReader& reader) const;

	DESCRIBED(IStage)
};

} // namespace rooftop
