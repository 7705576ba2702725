/*
 * Reads and changes the arena state in place: a set is a thin view, and sets that share a state
 * see the same progress. Questions about the current arena go through `Current`, which finds its
 * record or throws; the id and level found there are then put to the configuration. Nothing here
 * saves the game.
 */
#include "metagame/rules/missions/ArenaSet.h"

#include "base/AssertUtils.h"
#include "base/maths/Saturate.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/info/IArenaViewInfo.h"
#include "metagame/state/ArenaSetState.h"

namespace rooftop {

ArenaSet::ArenaSet(std::shared_ptr<ArenaSetState> state, const IArenaConfiguration& configuration)
	: _state(std::move(state)), _configuration(configuration)
{
	// Checks the member, since the parameter has been moved from.
	AssertUtils::NotNull(_state, "state");
}

ArenaId ArenaSet::CurrentArenaId() const { return _state->CurrentArenaId; }
int ArenaSet::CompletedMissionsCount() const { return Current().CompletedMissionsCount; }

Contents ArenaSet::CurrentRewards() const
{
	const ArenaState& arena = Current();
	return ContentsOf(_configuration.GetRewards(arena.ArenaId, arena.CompletedMissionsCount));
}

Contents ArenaSet::NextRewards() const
{
	const ArenaState& arena = Current();
	// With 3 missions completed, this asks for level 4, where `CurrentRewards` asks for level 3.
	return ContentsOf(_configuration.GetRewards(arena.ArenaId, SaturatedAdd(arena.CompletedMissionsCount, 1)));
}

bool ArenaSet::HasPostBattleScreen() const { return _configuration.HasPostBattleScreen(Current().ArenaId); }

bool ArenaSet::IsProgressPopupShow() const
{
	const ArenaState& arena = Current();
	// An arena with a post-battle screen never shows the popup; others show it except at the
	// levels listed in the configuration.
	return !HasPostBattleScreen()
		&& std::ranges::count(_configuration.GetDisabledProgressPopupArenaLevels(arena.ArenaId),
			arena.CompletedMissionsCount) == 0;
}

Duration ArenaSet::NextMissionCooldown() const
{
	return _configuration.GetNextMissionCooldown(Current().ArenaId);
}

const IArenaViewInfo& ArenaSet::ViewInfo() const { return _configuration.GetViewInfo(Current().ArenaId); }

const IArenaContentItemViewInfo& ArenaSet::CurrentContentItemViewInfo() const
{
	const List<IArenaContentItemViewInfo>& items = ViewInfo().ContentItemView;
	if (items.IsEmpty())
		throw InvalidOperationException(Format("Arena {0} shows no rewards", CurrentArenaId()));
	int level = CompletedMissionsCount();
	auto next = std::ranges::find_if(items, [&](const auto& item) { return item.LevelRequired > level; });
	// The items must be in rising order of `LevelRequired`. With items at 5, 10 and 15, level 5
	// gives the one at 10, and level 15 or more gives the last.
	return next == items.end() ? items[items.Count() - 1] : *next;
}

int ArenaSet::GetCompletedMissionsCount(ArenaId arenaId) const
{
	const ArenaState* arena = FindFirst(_state->ArenaStates, &ArenaState::ArenaId, arenaId);
	// Works outside of arenas, too; an arena without a record counts as not begun.
	return arena ? arena->CompletedMissionsCount : 0;
}

SpriteAssetId ArenaSet::GetResourceSpriteId(const IResource& resource) const
{
	return _configuration.GetResourceSpriteId(resource);
}

// The id isn't checked here: one without a record makes the next call of `Current` throw.
void ArenaSet::EnterArena(ArenaId arenaId) { _state->CurrentArenaId = arenaId; }
void ArenaSet::ExitArena() { _state->CurrentArenaId = ArenaId(); }
void ArenaSet::CompleteMission() { CountUp(Current().CompletedMissionsCount); }

// Gives a reference into the shared state even though it's const, which lets `CompleteMission`
// count up the record itself.
ArenaState& ArenaSet::Current() const
{
	if (ArenaState* arena = FindFirst(_state->ArenaStates, &ArenaState::ArenaId, CurrentArenaId()))
		return *arena;
	throw InvalidOperationException(
		Format("Current arena {0} does not exists. Enter arena first.", CurrentArenaId()));
}

} // namespace rooftop
