/*
 * Waits a moment after a death and then settles how the game goes on. Decide first gives the
 * player time to be revived or replaced, then either continues with a living hero, revives the
 * fallen one, or opens the revival request with its two choices. These end in ContinueLevel or
 * RestartLevel, which both reset the request before they tell the rest of the game.
 */
#include "game/flow/revival/PlayerDeathController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/combat/IDeathHandler.h"
#include "game/flow/IReviveCharacterRequest.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"
#include "game/units/UnitSignals.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "ui/battle/squad/RespawnViewModel.h"

namespace rooftop {

namespace {

constexpr float ShowScreenDelay = 3.5f; // seconds

} // namespace

void PlayerDeathController::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<UnitDeathSignal>([this](const UnitDeathSignal& signal) {
			_flows.Stop();
			_flows.Start(Decide(signal.Unit));
		}),
		_signals.Subscribe<MissionRestartSignal>([this] {
			// A decision still waiting would otherwise open its window in the restarted mission.
			_flows.Stop();
			_request.Reset();
		}),
	};
}

// False as soon as the player has another unit, even if the old one stays dead; a rebuilt hero is
// another unit too.
bool PlayerDeathController::IsStillDead(const Ref<IUnit>& unit) const
{
	return unit && _players.Player() == unit.Get() && IsDead(*unit);
}

// Takes the unit by value, because the flow goes on after the signal that brought it is gone.
Flow<> PlayerDeathController::Decide(Ref<IUnit> dead)
{
	const Clock& clock = FrameLoop::Current().Time();
	const double end = clock.Time() + ShowScreenDelay;
	bool isOver = false; // he fell with his last enemy, or his mission has ended without him
	co_await UpdatesUntil([&] {
		const Ref<IMissionLoop> mission = _missions.CurrentMissionLoop();
		// Once true it stays true, even if the mission loop is gone by the time the wait ends.
		isOver |= mission && mission->State() >= MissionState::CompleteWithSuccess;
		return clock.Time() >= end || !IsStillDead(dead);
	});
	if (!IsStillDead(dead)) // the player has revived him, or picked another one
	{
		if (_players.Player())
			_signals.Tell(CampaignMissionContinueSignal{});
		co_return;
	}
	// Has to come before Revive below, so that he gets up with his health restored.
	if (isOver)
		_squad.RestoreSquadHealth();
	// When the mission is over nobody is asked: he is revived and the game continues. Death at
	// time 10 comes to this point at 13.5.
	switch (isOver ? RespawnButtonOption::Continue : _request.GetRespawnOptionType())
	{
		case RespawnButtonOption::SelectAliveCharacter: SelectAlive(); break;
		case RespawnButtonOption::Continue: // he was healed while he lay there, such as by the next mission
			dead->DeathHandler().Revive();
			ContinueLevel();
			break;
		default:
			// This is the Restart case: the hero is a temporary one, or the whole squad is dead.
			// The delay is 0 because the wait above has already passed. The ad's action only
			// continues, as the request has healed and revived him by then.
			_request.Build(_squad.SelectedMember().CharacterId())
				.SetFirstOptionAction([this] { RestartLevel(); })
				.SetAdsOptionAction([this](const std::string&) { ContinueLevel(); })
				.Start(0);
	}
}

// Reached only when the selected member is dead and at least one other is not.
void PlayerDeathController::SelectAlive()
{
	_squad.TrySelectFirstAliveMember();
	ContinueLevel();
}

void PlayerDeathController::ContinueLevel()
{
	_request.Reset();
	_signals.Tell(CampaignMissionContinueSignal{});
}

// Heals before the signal, so that whoever hears it finds a healthy squad.
void PlayerDeathController::RestartLevel()
{
	_squad.RestoreSquadHealth();
	_request.Reset();
	_signals.Tell(RevivePlayerFailSignal{});
}

} // namespace rooftop
