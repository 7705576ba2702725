/*
 * Offers the health of a unit to others, while the numbers themselves live in the unit's state.
 * Reads and changes are passed on to that state, with shares and fractions turned into whole
 * points here. Only the timing of the cries of pain is kept in this class.
 */
#include "game/units/parts/HealthSystem.h"

#include "base/container/Container.h"
#include "base/maths/Saturate.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "metagame/config/settings/ISoundsConfiguration.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(HealthSystem, UnitComponent)

int HealthSystem::CurrentHp() const { return ReactiveHealth().Value(); }
int HealthSystem::MaxHp() const { return Unit().State().HealthLimit().Value(); }
const Property<int>& HealthSystem::ReactiveHealth() const { return Unit().State().Health(); }

float HealthSystem::Normalize() const { return Unit().State().HealthNormalized(); }
void HealthSystem::SetNormalize(float share)
{
	constexpr float Rounding = 0.001f; // or a whole point would be lost of what `Normalize` told
	// For example 28.9998 becomes 29.0008 and is cut to 29 instead of 28.
	Unit().State().SetHealth(SaturatedCast<int>(MaxHp() * share + Rounding));
}

void HealthSystem::Init(int maxHp) { Unit().State().InitHealthLimit(maxHp); }

// Returns what was really lost, read from the state before and after. A hit of 30 on a unit with
// 20 left asks the state for only 20.
int HealthSystem::Subtract(int damage)
{
	Cry();
	const int before = CurrentHp();
	Unit().State().SpendHealth(std::min(damage, before));
	return before - CurrentHp();
}

// Hits that follow too soon stay silent and don't prolong the wait. Units of any team but the
// player's share the interval for enemies.
void HealthSystem::Cry()
{
	const double now = GameTime();
	if (now < _nextCry)
		return;
	const bool isPlayer = Unit().Team() == UnitType::Player;
	_nextCry = now
		+ (isPlayer ? _sounds->MinTimeToPlayNextPlayerTakeDamageSound() : _sounds->MinTimeToPlayNextEnemyTakeDamageSound());
	GlobalAudioPlayer::PlaySFXAtPosition(Unit().Stats().Preset().TakeDamageSound, Unit().Body().Position());
}

void HealthSystem::Receive(float amount) { Unit().State().ReceiveHealth(SaturatedCast<int>(amount)); }

void HealthSystem::Receive(float amount, RestoreHealthMethod method)
{
	Unit().Skin().ShowRestoreHealthEffect(method);
	Receive(amount);
}

void HealthSystem::Restore() { Unit().State().ReceiveHealth(MaxHp()); }

} // namespace rooftop
