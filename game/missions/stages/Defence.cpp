/*
 * Builds a defence from two phases that run side by side, the unit to protect and the waves that
 * attack, within one that ends as soon as either is complete.
 */
#include "game/missions/stages/Defence.h"

#include "base/records/ContentReader.h"
#include "base/records/Copy.h"
#include "game/enemies/BrainConfig.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/CompleteAnyPhase.h"
#include "game/missions/waves/InfiniteWavesPhase.h"

namespace rooftop {

void Defence::AddDefence(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	PhaseConfigs& together = AddPhase<CompleteAnyPhaseConfig>(phases).Phases;
	// The start point is filled into a copy, as the config belongs to the content: written there,
	// it would still hold this mission's place when the next one is built.
	const auto unit = CopyOf(*UnitToDefend);
	if (unit->DefentUnitInitialPosition.IsMissingOrEmpty())
		unit->DefentUnitInitialPosition = mission.MissionStartPoint();
	AddPhase(together, unit);
	auto& enemies = AddPhase<InfiniteWavesPhaseConfig>(together);
	enemies.TakePlaceIn(mission);
	enemies.WavesConfig = Waves;
	enemies.BotsBrainConfig = BotsBrainConfig;
	enemies.StartBySignal = true;
}

void Defence::Check(ContentReader& reader) const
{
	// The positions are read only if there is a unit at all.
	if (!UnitToDefend)
		reader.AddError(UnitToDefend, "Whom does the player protect?");
	else if (!UnitToDefend->ObjectActionPosition.IsSet() || !UnitToDefend->ObjectActionLookTarget.IsSet())
		reader.AddError(*UnitToDefend, "Where does he work? It takes an ObjectActionPosition and an ObjectActionLookTarget.");
	if (Waves.IsEmpty())
		reader.AddError(Waves, "Against whom? It takes Waves.");
}

} // namespace rooftop
