/*
 * Moves the player through an arena: entering and leaving change the set, save the game and then
 * fire a signal, so listeners find the new state.
 */
#include "metagame/rules/missions/ArenaProgressService.h"

#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

void ArenaProgressService::EnterArena(ArenaId arenaId)
{
	_arenas.Get().EnterArena(arenaId);
	_storage.Save();
	_signals.Fire(ArenaEnteredSignal());
}

void ArenaProgressService::ExitArena(ArenaMissionFailReason failReason)
{
	ArenaSet arenas = _arenas.Get();
	// Filled before `ExitArena`, which clears the id that both reads need. With 3 missions
	// completed, the level is 4.
	ArenaExitedSignal exited{failReason, arenas.CurrentArenaId(), SaturatedAdd(arenas.CompletedMissionsCount(), 1)};
	arenas.ExitArena();
	_storage.Save();
	_signals.Fire(exited);
}

void ArenaProgressService::CompleteMission()
{
	ArenaSet arenas = _arenas.Get();
	// Read before the count goes up, or the rewards would be one level too far.
	Contents rewards = arenas.NextRewards();
	arenas.CompleteMission();
	_cashFlow.EarnedFromArenaComplete(arenas.CurrentArenaId(), rewards);
	_contents.ApplyContent(rewards);
}

} // namespace rooftop
