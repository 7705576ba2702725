#pragma once

#include "base/events/Event.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

class Collider;
class Rigidbody;

// A thing of the street that heroes pick up and throw, such as a barrel. It bursts once.
class ThrowableEnvironment : public Component
{
public:
	Ref<rooftop::Rigidbody> Rigidbody;
	Ref<rooftop::Collider> Collider;
	List<Ref<SceneObject>> Visuals = Empty;
	EffectSelector DestroyEffectTag = EffectSelector("FX_Barrel_Explosion");
	Ref<SceneObject> DestroyEffectContainer; // where it bursts

	Event<SceneObject&> CollisionInvoked; // with what it bumped into

	void Construct(EffectsPoolsManger& effects) { _effects = &effects; }
	void Destroy();

	void WhenCollisionEntered(rooftop::Collider& other) override;

	DESCRIBED(ThrowableEnvironment)

private:
	EffectsPoolsManger* _effects = nullptr;
	bool _isDestroyed = false;
};

} // namespace rooftop
