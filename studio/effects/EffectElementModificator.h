#pragma once

#include "engine/rendering/ParticleSystem.h"

namespace rooftop {

// Makes an effect look as strong as its power says.
class EffectElementModificator : public Polymorphic
{
public:
	Ref<rooftop::ParticleSystem> ParticleSystem;

	virtual void SetPower(float power) = 0;

	DESCRIBED(EffectElementModificator)
};

// Each particle's size lies between two bounds, and each bound grows with the power from its first size to
// its second.
class EffectElementModificator3dSize : public EffectElementModificator
{
public:
	List<Vector3> MinSizeRange;
	List<Vector3> MaxSizeRange;

	void SetPower(float power) override;
	void Check();

	DESCRIBED(EffectElementModificator3dSize)
};

} // namespace rooftop
