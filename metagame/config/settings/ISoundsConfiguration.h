#pragma once

namespace rooftop {

// How soon steps and cries are heard again.
class ISoundsConfiguration
{
public:
	virtual ~ISoundsConfiguration() = default;

	virtual float MinTimeToPlayNextStepSound() const = 0;
	virtual float MinTimeToPlayNextPlayerTakeDamageSound() const = 0;
	virtual float MinTimeToPlayNextEnemyTakeDamageSound() const = 0;
};

} // namespace rooftop
