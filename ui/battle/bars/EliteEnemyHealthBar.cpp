/*
 * Moves the two fills of a health bar to a new value. A hit slides Health first, waits, and then
 * lets HealthImpact follow, so that the gap shows the change. Both setters keep the value in
 * _currentHealth, which is the goal of the running flow and the value to which disabling snaps
 * both fills.
 */
#include "ui/battle/bars/EliteEnemyHealthBar.h"

#include "engine/canvas/Slider.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "studio/routines/CoroutineExtention.h"
#include "ui/widgets/HealthBarConfiguration.h"

namespace rooftop {

DESCRIBE_DERIVED(EliteEnemyHealthBar, Component, Health, HealthImpact)

void EliteEnemyHealthBar::SetEnemyConfiguration(std::shared_ptr<const HealthBarConfiguration> configuration)
{
	_configuration = std::move(configuration);
}

void EliteEnemyHealthBar::SetHealthImpact(float value)
{
	if (!_configuration || !IsRunning())
		return SetHealthNoImpact(value);
	_currentHealth = value;
	// Two flows at once would pull at the same sliders.
	Flows().Stop();
	Flows().Start(ShowImpact());
}

void EliteEnemyHealthBar::SetHealthNoImpact(float value)
{
	_currentHealth = value;
	if (IsRunning())
		Flows().Stop();
	Health->SetValue(value);
	HealthImpact->SetValue(value);
}

void EliteEnemyHealthBar::SetIsVisible(bool isVisible) { Object().SetActive(isVisible); }

// When the bar shows again, it shows the real health.
void EliteEnemyHealthBar::WhenDisabled() { SetHealthNoImpact(_currentHealth); }

Flow<> EliteEnemyHealthBar::ShowImpact()
{
	co_await Move(*Health, _configuration->ImpactMainDuration);
	co_await Seconds(_configuration->ImpactDelay);
	co_await Move(*HealthImpact, _configuration->ImpactShowDuration);
}

Flow<> EliteEnemyHealthBar::Move(Slider& fill, float duration)
{
	// Starts where the fill stands, so a hit during another goes on without a jump: from 0.8 to
	// 0.5, half-way shows 0.65.
	const float start = fill.Value();
	auto move = [this, &fill, start](float part) { fill.SetValue(Lerp(start, _currentHealth, part)); };
	co_await CoroutineExtention::StartLerp(duration, move);
}

} // namespace rooftop
