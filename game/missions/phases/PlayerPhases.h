#pragma once

#include "game/missions/IPhaseConfig.h"
#include "game/units/UnitAttribute.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"

namespace rooftop {

// The player has attributes until a later phase removes them, or the mission goes.
struct SetPlayerAttributesPhaseConfig : IPhaseConfig
{
	List<UnitAttribute> AttributesToAdd = Empty;
	List<UnitAttribute> AttributesToRemove = Empty;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetPlayerAttributesPhaseConfig)
};

// Whether clips move the player, until a later phase says otherwise, or the mission goes.
struct SetPlayerRootMotionPhaseConfig : IPhaseConfig
{
	bool IsDisable = false;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetPlayerRootMotionPhaseConfig)
};

// The player gets a hero and his skills for a while, and plays him. Some later phase must take him back.
struct AddTemporaryCharacterPhaseConfig : IPhaseConfig
{
	rooftop::TemporaryCharacterContent TemporaryCharacterContent;
	List<TemporarySkillContent> TemporarySkillContents = Empty;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(AddTemporaryCharacterPhaseConfig)
};

// All heroes and skills that were lent go, also if the mission goes before it comes to that.
struct RemoveTemporaryCharacterPhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(RemoveTemporaryCharacterPhaseConfig)
};

// All heroes of the squad are well again.
struct RestoreSquadHealthPhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(RestoreSquadHealthPhaseConfig)
};

} // namespace rooftop
