#pragma once

#include "base/Ref.h"

#include <memory>

namespace rooftop {

class EffectPoolableElement;
class IUnit;
struct EffectPreset;

// An effect on a unit that is shown for a while. Later it may serve somebody else, so it is only hidden until then.
class ShownEffect
{
public:
	ShownEffect() = default;
	ShownEffect(const ShownEffect&) = delete;
	~ShownEffect() { Hide(); }

	// In place of the one before. Without a preset it shows nothing.
	void Show(const IUnit& unit, const std::shared_ptr<const EffectPreset>& effect, float lifetime);
	void Hide();

	EffectPoolableElement* Effect() const; // null once its time is over

private:
	Ref<EffectPoolableElement> _effect;
	double _until = 0;
};

} // namespace rooftop
