/*
 * Declares the health part of a unit, a component that others use through IHealthSystem.
 */
#pragma once

#include "game/units/IHealthSystem.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class ISoundsConfiguration;

class HealthSystem final : public UnitComponent, public IHealthSystem
{
public:
	// Must run before the first Subtract, since its cry reads the intervals from `_sounds`. Only
	// the address is kept, so the configuration must outlive this component.
	void Construct(const ISoundsConfiguration& sounds) { _sounds = &sounds; }

	int CurrentHp() const override;
	int MaxHp() const override;
	const Property<int>& ReactiveHealth() const override;
	float Normalize() const override;
	void SetNormalize(float share) override;
	void Init(int maxHp) override;
	int Subtract(int damage) override;
	void Receive(float amount) override;
	void Receive(float amount, RestoreHealthMethod method) override;
	void Restore() override;

	DESCRIBED(HealthSystem)

private:
	void Cry();

	const ISoundsConfiguration* _sounds = nullptr;
	double _nextCry = 0; // the time in the game from which he may cry out again
};

} // namespace rooftop
