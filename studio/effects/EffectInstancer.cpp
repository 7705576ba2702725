#include "studio/effects/EffectInstancer.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(EffectInstancer, Component, EffectTag)

void EffectInstancer::WhenCreated()
{
	auto* effect = _effectsPoolsManger->RetrieveElement<EffectPoolableElement>(EffectTag);
	if (!effect)
		return;
	effect->Object().SetParent(&Object());
	effect->Object().SetLocalPosition(Vector3::Zero);
	effect->Object().SetLocalScale(Vector3::One);
	_effectPoolableElement = effect;
}

void EffectInstancer::End()
{
	// An effect that went back to its pool by itself may serve someone else by now.
	if (_effectPoolableElement && _effectPoolableElement->Object().Parent() == &Object())
		_effectPoolableElement->ReturnElement();
}

} // namespace rooftop
