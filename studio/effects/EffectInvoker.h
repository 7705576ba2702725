#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class EffectsPoolsManger;
struct EffectPreset;

// Plays effects at the place of its object.
class EffectInvoker : public Component
{
public:
	void Construct(EffectsPoolsManger& effectsPoolsManger) { _effectsPoolsManger = &effectsPoolsManger; }

	// Null plays nothing.
	void PlayEffect(const EffectPreset* preset) const;

	DESCRIBED(EffectInvoker)

private:
	void Place(SceneObject& effect, const EffectPreset& preset) const;

	EffectsPoolsManger* _effectsPoolsManger = nullptr;
};

} // namespace rooftop
