#pragma once

#include "base/Ref.h"

#include <memory>

namespace rooftop {

class EffectPoolableElement;
class IUnit;
struct EffectPreset;

// An effect that is shown on a unit for a while. It is pooled: once its time is over it may belong to somebody else.
class ShownEffect
{
public:
	ShownEffect() = default;
	ShownEffect(const ShownEffect&) = delete;
	~ShownEffect() { Hide(); }

	// Replaces the previous effect. Without a preset it shows nothing.
	void Show(const IUnit& unit, const std::shared_ptr<const EffectPreset>& effect, float lifetime);
	void Hide();

	EffectPoolableElement* Effect() const; // null once its time is over

private:
	Ref<EffectPoolableElement> _effect;
	double _until = 0;
};

} // namespace rooftop
