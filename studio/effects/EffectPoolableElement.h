#pragma once

#include "studio/effects/EffectElementModificator.h"
#include "studio/pools/PoolableElement.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

// An effect that goes back to its pool when its time is over, whatever became of its user.
class EffectPoolableElement : public PoolableElement
{
public:
	// Whoever takes an effect out of its pool may set these two.
	float Lifetime = 0; // seconds; below 0 it stays until it is returned
	bool UseRealTime = false;

	List<Owned<EffectElementModificator>> Modificators;
	List<Ref<ParticleSystem>> LifeTimeListeners; // particles that last as long as the effect

	// From 0 to 1: how strong the effect looks.
	void SetPower(float power);

	void WhenCreated() override;
	void OnRetrieved() override;
	void OnReturned() override;

	DESCRIBED(EffectPoolableElement)

private:
	CoroutineContainer _lifetimeRoutine; // goes on while the effect's user is inactive
	float _ownLifetime = 0;
	bool _usesRealTimeItself = false;
};

} // namespace rooftop
