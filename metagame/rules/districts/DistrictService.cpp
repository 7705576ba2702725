/*
 * Brings the saved game up to the current configuration in three steps, each of which saves, even
 * when nothing was missing.
 */
#include "metagame/rules/districts/DistrictService.h"

#include "metagame/config/world/IDistrictConfiguration.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/AddMissing.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/DistrictProgressionSetState.h"
#include "metagame/state/DistrictSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void DistrictService::RefreshDistricts()
{
	AddMissing(_storage.Get().DistrictSet->Districts, &DistrictState::DistrictId, _configuration.GetAllDistrictIds());
	_storage.Save();
}

// Has to run before RefreshProgressionCounters, which goes only through progressions that already
// have a saved record.
void DistrictService::RefreshProgressions()
{
	AddMissing(_storage.Get().DistrictProgressionSet->Districts, &DistrictProgressionState::DistrictId,
		_configuration.GetAllDistrictIds());
	_storage.Save();
}

void DistrictService::RefreshProgressionCounters()
{
	// Districts that are no longer configured are left out by the provider, so their counters stay
	// untouched.
	for (DistrictProgression& progression : _progressions.GetAllProgressions())
		progression.RefreshCounters();
	_storage.Save();
}

} // namespace rooftop
