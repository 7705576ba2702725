/*
 * Builds an arena fight from an optional loan of a character and one wave, and checks the settings
 * that both need.
 */
#include "game/missions/kinds/ArenaFightMissionConfig.h"

#include "base/records/ContentReader.h"
#include "game/enemies/BrainConfig.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/places/ArenaPortal.h"

namespace rooftop {

DESCRIBE_DERIVED(ArenaFightMissionConfig, MissionConfig, AddTemporaryCharacter, TemporaryCharacterContent, TemporarySkillContents,
	DisableArenaProgressionPopup, Portals, UnitGroupConfigs, TargetEnemyCount, ActivePortalDelay, AppearDuration, SpawnEnemyDelay,
	BotsBrainConfig, FightProgressToCompletePhase)

void ArenaFightMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	if (AddTemporaryCharacter)
	{
		// Comes before the wave, so that the hero is there when the fight begins.
		// TemporaryCharacterContent must be set for it, which Check makes sure to report.
		auto& lent = AddPhase<AddTemporaryCharacterPhaseConfig>(phases);
		lent.TemporaryCharacterContent = *TemporaryCharacterContent;
		lent.TemporarySkillContents = TemporarySkillContents;
	}
	AddWave(*mission, phases);
}

void ArenaFightMissionConfig::Check(ContentReader& reader) const
{
	ArenaFight::Check(reader);
	// The content may be absent as long as nobody is lent.
	if (AddTemporaryCharacter && !TemporaryCharacterContent)
		reader.AddError(TemporaryCharacterContent, "Who is lent?");
}

} // namespace rooftop
