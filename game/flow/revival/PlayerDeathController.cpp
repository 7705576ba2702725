#include "game/flow/revival/PlayerDeathController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/combat/IDeathHandler.h"
#include "game/flow/IReviveCharacterRequest.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "ui/battle/RespawnViewModel.h"

namespace rooftop {

namespace {

constexpr float ShowScreenDelay = 3.5f; // seconds

} // namespace

void PlayerDeathController::Initialize()
{
	_death = _signals.Subscribe<UnitDeathSignal>([this](const UnitDeathSignal& signal) { _flows.Start(Decide(signal.Unit)); });
}

Flow<> PlayerDeathController::Decide(Ref<IUnit> dead)
{
	co_await EndOfFrame(); // by then the squad knows
	const RespawnButtonOption option = _request.GetRespawnOptionType();
	if (option == RespawnButtonOption::SelectAliveCharacter)
	{
		co_await Seconds(ShowScreenDelay);
		if (dead && _players.Player() == dead.Get()) // he hasn't switched or begun anew meanwhile
			SelectAlive();
		co_return;
	}
	_request.Build(_squad.SelectedMember().CharacterId())
		.SetFirstOptionAction([this, option] {
			if (option == RespawnButtonOption::Restart)
				RestartLevel();
			else
				ContinueLevel();
		})
		.SetAdsOptionAction([this](const std::string&) { Revive(); })
		.Start(ShowScreenDelay);
}

void PlayerDeathController::SelectAlive()
{
	_squad.TrySelectFirstAliveMember();
	ContinueLevel();
}

void PlayerDeathController::Revive()
{
	if (IUnit* player = _players.Player())
		player->DeathHandler().Revive();
	ContinueLevel();
}

void PlayerDeathController::ContinueLevel()
{
	_request.Reset();
	_signals.Tell(CampaignMissionContinueSignal{});
}

void PlayerDeathController::RestartLevel()
{
	_squad.RestoreSquadHealth();
	_request.Reset();
	_signals.Tell(RevivePlayerFailSignal{});
}

} // namespace rooftop
