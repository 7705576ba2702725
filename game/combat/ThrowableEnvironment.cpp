#include "game/combat/ThrowableEnvironment.h"

#include "base/container/Container.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/rendering/ParticleSystem.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ThrowableEnvironment, Component, Rigidbody, Collider, Visuals, DestroyEffectTag, DestroyEffectContainer)

void ThrowableEnvironment::Destroy()
{
	if (std::exchange(_isDestroyed, true))
		return;
	if (Collider)
		Collider->SetEnabled(false);
	if (Rigidbody)
		Rigidbody->IsKinematic = true; // without a collider it would fall for ever
	for (const Ref<SceneObject>& visual : Visuals)
		if (visual)
			visual->SetActive(false);

	// It goes back to its pool by itself, wherever the remains of this have gone by then.
	const Vector3 place = (DestroyEffectContainer ? *DestroyEffectContainer : Object()).Position();
	auto* effect = _effects->RetrieveElement<EffectPoolableElement>(DestroyEffectTag, [&](EffectPoolableElement& burst) {
		burst.Object().SetParent(nullptr);
		burst.Object().SetPosition(place);
	});
	if (effect)
		for (ParticleSystem* particles : effect->Object().FindAllInChildren<ParticleSystem>())
			particles->Play();
}

void ThrowableEnvironment::WhenCollisionEntered(rooftop::Collider& other) { CollisionInvoked.Tell(other.Object()); }

} // namespace rooftop
