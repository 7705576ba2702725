#pragma once

#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Slider;
struct HealthBarConfiguration;

// The plain bar of a strong enemy: two fills, of which the second follows later.
class EliteEnemyHealthBar : public Component
{
public:
	Ref<Slider> Health;
	Ref<Slider> HealthImpact;

	// Of the configuration only the times of hits count.
	void SetEnemyConfiguration(std::shared_ptr<const HealthBarConfiguration> configuration);

	void SetHealthImpact(float value);   // after a hit or a heal
	void SetHealthNoImpact(float value); // at once
	void Reset() { SetHealthNoImpact(1); }
	void SetIsVisible(bool isVisible);

	void WhenDisabled() override;

	DESCRIBED(EliteEnemyHealthBar)

private:
	Flow<> ShowImpact();
	Flow<> Move(Slider& fill, float duration);

	std::shared_ptr<const HealthBarConfiguration> _configuration;
	float _currentHealth = 1;
};

} // namespace rooftop
