/*
 * Raises experience and clears collected rewards, for districts and for the battle pass. Both
 * pages complete a level alike: they read the level info, let ReachNextLevel() add the missing
 * experience to the state, fire a signal with the old and new values, then save. Typed experience
 * and cleared rewards go straight into the state and are saved. Districts need a pick first, the
 * battle pass doesn't.
 */
#include "app/testing/pages/ProgressionCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/DistrictProgressionSetState.h"
#include "metagame/state/GameState.h"

#include <algorithm>

namespace rooftop {

static const ProgressionCounterId testersCounter("ChestProgressionCounter"); // to which they attribute experience

// Adds experience up to the next level. At the last one nothing changes, but everybody hears it.
static ProgressionExperienceChangedSignal ReachNextLevel(ExperienceState& state, const ProgressionLevelInfo& level)
{
	const int old = state.Experience;
	// With 250 in all, 30 of them in a level that takes 100, this adds 70 and gives 320.
	state.Experience = SaturatedAdd(old, level.ExperienceForNextLevel - level.ExperienceInLevel);
	return {old, state.Experience, testersCounter};
}

void DistrictProgressionCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("District Progression", 16);
	options.Choice("District", _district, [] { return DistrictId::All; });
	options.Shown("Level", [this] { return Level(); });
	options.Action("Complete Level", [this] { CompleteLevel(); });
	options.Value("Add Experience", _addedExperience);
	options.Action("Add Experience", [this] {
		// A reference, so the sum is written into the stored state itself.
		int& experience = State().Experience;
		experience = SaturatedAdd(experience, _addedExperience);
		_storage.Save();
	});
	options.Action("Reset Rewards", [this] {
		State().CollectedRewardsLog.Clear();
		_storage.Save();
	});
}

int DistrictProgressionCheatOptions::Level() const
{
	// Shows 0 until a district is picked, without asking for the progression of none.
	return _district.IsMissingOrEmpty() ? 0 : _progressions.GetProgression(_district).LevelInfo().Level;
}

DistrictProgressionState& DistrictProgressionCheatOptions::State()
{
	auto& districts = _storage.Get().DistrictProgressionSet->Districts;
	// The states are held by pointer, hence the projection here and the double dereference below,
	// which must wait for the check because end() points to no element.
	const auto state = std::ranges::find(districts, _district, [](const auto& district) { return district->DistrictId; });
	NeedChoice(state != districts.end(), "District Progression/District");
	return **state;
}

void DistrictProgressionCheatOptions::CompleteLevel()
{
	// State() comes first as it also checks the pick, before the progression is asked about this
	// district.
	DistrictProgressionState& state = State();
	const ProgressionLevelInfo level = _progressions.GetProgression(_district).LevelInfo();
	// The experience is raised while the signal is built, so listeners find the new value; saving
	// afterwards includes what they change in the state during Fire.
	_signals.Fire(DistrictProgressionExperienceChangedSignal{ReachNextLevel(state, level), _district});
	_storage.Save();
}

void BattlePassCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Battle Pass", 27);
	options.Shown("Level", [this] { return _battlePass.Get().LevelInfo().Level; });
	options.Action("Complete Level", [this] { CompleteLevel(); });
	options.Value("Add Experience", _addedExperience);
	options.Action("Add Experience", [this] {
		int& experience = _storage.Get().BattlePassState->Experience;
		experience = SaturatedAdd(experience, _addedExperience);
		_storage.Save();
	});
	options.Action("Reset Rewards", [this] { ResetRewards(); });
}

void BattlePassCheatOptions::CompleteLevel()
{
	// Read before ReachNextLevel() changes the experience, since the missing amount is worked out
	// from the level as it was.
	const ProgressionLevelInfo level = _battlePass.Get().LevelInfo();
	_signals.Fire(BattlePassExperienceChangedSignal{ReachNextLevel(*_storage.Get().BattlePassState, level)});
	_storage.Save();
}

void BattlePassCheatOptions::ResetRewards()
{
	// Each track keeps a log of its own; one save after the loop covers them all.
	for (const auto& track : _storage.Get().BattlePassState->BattlePassSequences)
		track->CollectedRewardsLog.Clear();
	_storage.Save();
}

} // namespace rooftop
