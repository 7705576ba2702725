#pragma once

#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

// Keeps one effect at its object as long as the object exists.
class EffectInstancer : public Component, private EndsWith
{
public:
	EffectSelector EffectTag;

	EffectInstancer() : EndsWith(static_cast<const Referable&>(*this)) {}

	void Construct(EffectsPoolsManger& effectsPoolsManger) { _effectsPoolsManger = &effectsPoolsManger; }
	void WhenCreated() override;

	DESCRIBED(EffectInstancer)

private:
	// Gives the effect back to its pool before it would be destroyed with its parent.
	void End() override;

	EffectsPoolsManger* _effectsPoolsManger = nullptr;
	Ref<EffectPoolableElement> _effectPoolableElement;
};

} // namespace rooftop
