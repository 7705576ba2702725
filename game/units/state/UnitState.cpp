/*
 * Holds the changing values of a unit and keeps them within their limits as they are received and
 * spent. Health, shield, energy and the battle flag are written through Change, so that a failing
 * listener can't interrupt the caller. The battle flag is derived from the attributes and follows
 * their event. Energy is read through AvailableSkillEnergy where the cheat for unlimited energy
 * must count.
 */
#include "game/units/state/UnitState.h"

#include "base/Log.h"
#include "base/maths/Saturate.h"
#include "engine/scene/SceneObject.h"
#include "game/units/ISkillEnergyCheatOptions.h"
#include "game/units/UnitSettings.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

namespace {

// Errors of listeners only go to the log: a health bar that fails mustn't keep anybody alive.
template<class T>
void Change(Property<T>& property, T value)
{
	try
	{
		property.Set(value);
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), "what watches a unit's state");
	}
}

} // namespace

UnitState::UnitState(const UnitSettings& settings, const ISkillEnergySettings& energySettings,
	const ISkillEnergyCheatOptions& energyCheats)
	: _energySettings(energySettings), _energyCheats(energyCheats), _attributes(settings.CalculatedConditions.Items())
{
	auto followBattle = [this] { Change(_inBattle, _attributes.HasAny(UnitAttribute::InBattleAttributes)); };
	_attributesChanged = _attributes.OnAttributesChanged().Subscribe(followBattle);
	// The attributes may have derived some before anybody could subscribe, so the flag is worked
	// out once by hand.
	followBattle();
}

float UnitState::HealthNormalized() const
{
	const int limit = _healthLimit.Value();
	// Before a limit is set there is nothing to divide by, and the share is 0.
	return limit == 0 ? 0 : static_cast<float>(_health.Value()) / limit;
}

void UnitState::InitHealthLimit(int maxHp)
{
	// Health goes first, so those who watch the limit already find it full.
	Change(_health, maxHp);
	Change(_healthLimit, maxHp);
}

void UnitState::ReceiveHealth(int health)
{
	// With 90 of 100, receiving 30 gives 100. The saturated sum keeps a huge amount from wrapping
	// round to a negative one.
	Change(_health, std::min(SaturatedAdd(_health.Value(), health), _healthLimit.Value()));
}

void UnitState::SpendHealth(int health) { Change(_health, std::max(SaturatedSubtract(_health.Value(), health), 0)); }

// Unlike receiving and spending, this applies no bounds; the caller has to pass a fitting value.
void UnitState::SetHealth(int newHealth) { Change(_health, newHealth); }

void UnitState::SetAbsorbHealth(float amount)
{
	amount = std::max(amount, 0.0f);
	// Steps below 0.1 are skipped, but reaching 0 never is: 5 to 5.06 is dropped, 0.05 to 0 is
	// not. Small steps still add up, since each is compared with the stored value: 5.12 would go
	// through.
	if (std::abs(_absorbHealth.Value() - amount) >= 0.1f || (amount == 0 && _absorbHealth.Value() != 0))
		Change(_absorbHealth, amount);
}

void UnitState::SetHealthStage(int stage)
{
	_healthStage = stage;
	_healthStageChanged.Tell(stage);
}

int UnitState::AvailableSkillEnergy() const
{
	// Under the cheat the progress is therefore full and there is always enough, while the stored
	// energy stays as it was.
	return _energyCheats.UnlimitedSkillEnergy() ? _energySettings.RequiredAmountForUse() : _skillEnergy.Value();
}

float UnitState::GetSkillEnergyProgress() const
{
	return static_cast<float>(AvailableSkillEnergy()) / _energySettings.RequiredAmountForUse();
}

bool UnitState::HaveEnoughSkillEnergy() const { return AvailableSkillEnergy() >= _energySettings.RequiredAmountForUse(); }

void UnitState::SetSkillEnergy(int amount)
{
	// The required amount is also the most that can be stored. It mustn't be negative, since
	// std::clamp needs its bounds in order.
	Change(_skillEnergy, std::clamp(amount, 0, _energySettings.RequiredAmountForUse()));
}

void UnitState::ReceiveSkillEnergy(int amount)
{
	SetSkillEnergy(SaturatedAdd(_skillEnergy.Value(), amount));
	// Listeners get the amount offered, not what fitted: with 90 of 100, receiving 30 stores 100
	// and tells 30.
	_skillEnergyReceived.Tell(amount);
}

void UnitState::SpendSkillEnergy()
{
	// Under the cheat nothing is taken, and listeners hear of 0.
	const int amount = _energyCheats.UnlimitedSkillEnergy() ? 0 : _energySettings.RequiredAmountForUse();
	SetSkillEnergy(_skillEnergy.Value() - amount);
	_skillEnergySpent.Tell(amount);
}

void UnitState::SetThreat(float amount)
{
	_threat = amount;
	_threatChanged.Tell();
}

} // namespace rooftop
