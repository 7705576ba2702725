#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

namespace rooftop {

class Container;
class EffectsPoolsManger;

// Lets the parts of effects that are drawn with expensive shaders follow the quality.
class EffectQuality final : public IInitialize
{
public:
	EffectQuality(EffectsPoolsManger& effects, Container& services) : _effects(effects), _services(services) {}

	void Initialize() override;

private:
	EffectsPoolsManger& _effects;
	Container& _services;
	Subscription _newEffects;
};

} // namespace rooftop
