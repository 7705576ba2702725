/*
 * Keeps the charges of the player's shield and spends them on hits. A spawn leads to a
 * subscription to the player's attributes; entering battle starts a routine that refills the empty
 * shield after its cooldown, and leaving battle stops it and empties the shield. `TryAbsorbHits`
 * takes one charge for a hit and may strike back. Changes of the charges go through
 * `SetAbsorbHits`, which also sets the time of the next refill.
 */
#include "game/combat/shield/PlayerEnergeticShieldService.h"

#include "engine/flow/Waits.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IHighlightUnitEffectService.h"
#include "game/core/GameTime.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

PlayerEnergeticShieldService::PlayerEnergeticShieldService(
	const IPlayerProvider& players, ICombatMessagesReceiver& messages, IHighlightUnitEffectService& highlight)
	: _players(players), _messages(messages), _highlight(highlight)
{
}

void PlayerEnergeticShieldService::Initialize()
{
	_spawn = _players.OnSpawnPlayer().Subscribe([this](IUnit& player) { Follow(player); });
}

void PlayerEnergeticShieldService::SetPlayer(const UnitPreset* skillOwnerPreset)
{
	_skillOwner = skillOwnerPreset ? skillOwnerPreset->Id : UnitId();
}

// Charges and a cooldown already running stay as they are. The new numbers count from the next
// refill, the next time the shield runs out and the next reflection.
void PlayerEnergeticShieldService::UpdateStats(float shieldCooldown, int shieldStrength, bool shouldBeReflected,
	int breakPriority, std::shared_ptr<const DamageObject> reflectionDamage)
{
	_shieldCooldown = shieldCooldown;
	_shieldStrength = shieldStrength;
	_shouldBeReflected = shouldBeReflected;
	_breakPriority = breakPriority;
	_reflectionDamage = std::move(reflectionDamage);
}

// --- The charges

void PlayerEnergeticShieldService::SetAbsorbHits(int charges)
{
	// Without this, emptying an empty shield would push its refill back.
	if (charges == _absorbHits.Value())
		return;
	_absorbHits.Set(charges);
	// A shield that runs out at 100 with a cooldown of 8 may fill from 108.
	if (charges < 1)
		_fillTime = GameTime() + _shieldCooldown;
}

void PlayerEnergeticShieldService::Follow(IUnit& player)
{
	_attributes = player.State().Attributes().OnAttributesChanged().Subscribe(
		[this, player = Ref<IUnit>(player)] { FollowBattle(*player); });
}

void PlayerEnergeticShieldService::FollowBattle(const IUnit& player)
{
	const bool isInBattle = player.State().Attributes().Has(UnitAttribute::InBattle);
	// Other attributes change as well, and each change would otherwise start the routine anew or
	// stop it again.
	if (isInBattle == _isInBattle)
		return;
	_isInBattle = isInBattle;
	if (isInBattle)
		return _battleRoutine.Start(KeepFull());
	_battleRoutine.Stop();
	// This starts the cooldown too if charges were left, so a battle joined soon after begins with
	// an empty shield.
	SetAbsorbHits(0);
}

Flow<> PlayerEnergeticShieldService::KeepFull()
{
	while (true)
	{
		// Waits until the shield is empty, so it is not topped up: with 1 of 3 charges left it
		// stays at 1 until that one is spent.
		co_await Until([this] { return _absorbHits.Value() < 1; });
		co_await Until([this] { return CanFill(); });
		SetAbsorbHits(_shieldStrength);
		// Gives up the frame even when the strength is 0 and neither wait might hold the loop.
		co_await NextFrame();
	}
}

bool PlayerEnergeticShieldService::CanFill() const
{
	const IUnit* player = _players.Player();
	return player && player->Stats().Preset().Id == _skillOwner && GameTime() >= _fillTime;
}

// --- Hits

bool PlayerEnergeticShieldService::TryAbsorbHits(IUnit& unit, const DamageObject& receivedDamage)
{
	if (unit.Team() != UnitType::Player || _absorbHits.Value() < 1)
		return false;
	_messages.BuildMessage(unit, CombatMessageType::Block, 0, receivedDamage.Inflictor.Get());
	// The charge goes before the reflection, so whatever the returned blow sets off finds the
	// lower count.
	SetAbsorbHits(_absorbHits.Value() - 1);
	if (_shouldBeReflected && !receivedDamage.Has(DamageAttribute::Ranged))
		Reflect(receivedDamage);
	return true;
}

void PlayerEnergeticShieldService::Reflect(const DamageObject& receivedDamage)
{
	const Ref<IUnit> inflictor = receivedDamage.Inflictor;
	IUnit* player = _players.Player();
	if (!inflictor || !player || !_reflectionDamage)
		return;
	// The stored damage is const and serves every reflection, so the inflictor and priority are
	// written to a copy.
	const auto reflected = _reflectionDamage->Copy();
	reflected->Inflictor = *player;
	reflected->Priority = _breakPriority;
	player->CombatManager().SendDamage(*reflected, {&inflictor, 1});
	// Tested again, as the returned blow may have destroyed the inflictor.
	if (inflictor)
		_highlight.StartEffect(*inflictor);
}

} // namespace rooftop
