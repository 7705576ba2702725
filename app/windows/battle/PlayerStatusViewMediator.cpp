/*
 * Copies three observed states, free play, inactivity and battle, into the window's properties.
 * Each has its own subscription, held from construction on and not only while the window is shown,
 * so the three change independently of each other.
 */
#include "app/windows/battle/PlayerStatusViewMediator.h"

#include "game/flow/IFreePlayStatusProvider.h"
#include "game/flow/IInactiveStatusProvider.h"
#include "game/units/IPlayerProvider.h"

namespace rooftop {

PlayerStatusViewMediator::PlayerStatusViewMediator(IWindowModelsFactory& windows, const IPlayerProvider& players,
	const IFreePlayStatusProvider& freePlay, const IInactiveStatusProvider& inactive)
	: WindowMediator(windows),
	  _freePlay(freePlay.IsFreePlay().Subscribe([this](bool isFree) { Window.FreePlayStatus.Set(isFree); })),
	  _inactive(inactive.IsInactive().Subscribe([this](bool isInactive) { Window.InactiveStatus.Set(isInactive); })),
	  _inBattle(players.IsInBattle().Subscribe([this](bool isInBattle) { Window.InBattleStatus.Set(isInBattle); }))
{
}

} // namespace rooftop
