#pragma once

#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/stages/FightStages.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"

namespace rooftop {

// A fight of an arena. A hero may be lent for it, until the player leaves the arena.
struct ArenaFightMissionConfig : MissionConfig, ArenaFight
{
	bool AddTemporaryCharacter = false;
	Owned<rooftop::TemporaryCharacterContent> TemporaryCharacterContent;
	List<TemporarySkillContent> TemporarySkillContents = Empty;

	MissionType Type() const override { return MissionType::Fight; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(ArenaFightMissionConfig)
};

} // namespace rooftop
