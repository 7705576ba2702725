/*
 * Holds one pooled effect and forgets it by the clock, so that Hide returns it only while its time
 * still runs.
 */
#include "game/skills/steps/ShownEffect.h"

#include "game/core/GameTime.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPoolableElement.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

void ShownEffect::Show(const IUnit& unit, const std::shared_ptr<const EffectPreset>& effect, float lifetime)
{
	Hide();
	if (!effect)
		return;
	// The preset is shared and const, so the lifetime is set on a copy.
	EffectPreset shown = *effect;
	shown.Lifetime = lifetime;
	_effect = unit.Skin().CreateAndPlayEffect(shown);
	_until = GameTime() + lifetime;
}

EffectPoolableElement* ShownEffect::Effect() const
{
	return _effect && GameTime() < _until ? _effect.Get() : nullptr;
}

void ShownEffect::Hide()
{
	if (EffectPoolableElement* effect = Effect())
		effect->ReturnElement();
	_effect = nullptr;
}

} // namespace rooftop
