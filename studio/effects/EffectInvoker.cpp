/*
 * Takes an effect from its pool and hands the pool a callback that sets the effect up for this
 * use. The callback copies the lifetime from the preset and then places the effect relative to
 * this object.
 */
#include "studio/effects/EffectInvoker.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(EffectInvoker, Component)

void EffectInvoker::PlayEffect(const EffectPreset* preset) const
{
	if (!preset)
		return;
	// OnRetrieved of the element starts its timer from Lifetime, so the preset's value must be
	// there by then.
	auto prepare = [&](EffectPoolableElement& element) {
		element.Lifetime = preset->Lifetime;
		Place(element.Object(), *preset);
	};
	_effectsPoolsManger->RetrieveElement<EffectPoolableElement>(preset->Effect, prepare);
}

void EffectInvoker::Place(SceneObject& effect, const EffectPreset& preset) const
{
	if (preset.SetScale)
		effect.SetLocalScale(preset.Scale);
	const Quaternion& rotation = Object().Rotation();
	// If this object is turned by 180 degrees about y, an offset of (0, 0, 1) becomes (0, 0, -1)
	// with the flag and stays as it is without it.
	const Vector3 offset = preset.AttachToBoneTranslation ? rotation * preset.Offset : preset.Offset;
	effect.Place(Object().Position() + offset, rotation * Quaternion::FromEuler(preset.Rotation));
	const bool isAttached = preset.AttachToBoneRotation || preset.AttachToBoneTranslation;
	effect.SetParent(isAttached ? &Object() : nullptr);
}

} // namespace rooftop
