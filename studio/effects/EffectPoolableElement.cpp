/*
 * Times a pooled effect from the moment it is taken out until it goes back. WhenCreated notes the
 * authored settings, OnRetrieved starts the timer with the values of this use, and OnReturned
 * stops it and restores the authored values for the next user.
 */
#include "studio/effects/EffectPoolableElement.h"

#include "engine/flow/Waits.h"

namespace rooftop {

DESCRIBE_DERIVED(EffectPoolableElement, PoolableElement, Lifetime, UseRealTime, Modificators,
	LifeTimeListeners)

namespace {

Flow<> ReturnAfter(PoolableElement& element, TimeWait lifetime)
{
	co_await lifetime;
	element.ReturnElement();
}

} // namespace

void EffectPoolableElement::WhenCreated()
{
	_ownLifetime = Lifetime;
	_usesRealTimeItself = UseRealTime;
}

void EffectPoolableElement::OnRetrieved()
{
	// Only a negative lifetime goes without a timer; 0 still starts one.
	if (Lifetime < 0)
		return;
	for (const Ref<ParticleSystem>& particles : LifeTimeListeners)
	{
		// The particles are restarted so that they play from the beginning with the new times.
		particles->Stop();
		particles->Duration = Lifetime;
		particles->Lifetime = Lifetime;
		particles->Play();
	}
	_lifetimeRoutine.Start(ReturnAfter(*this, UseRealTime ? RealSeconds(Lifetime) : Seconds(Lifetime)));
}

void EffectPoolableElement::OnReturned()
{
	// An effect may be returned early, and its old timer must not return it again while someone
	// else uses it.
	_lifetimeRoutine.Stop();
	Lifetime = _ownLifetime;
	UseRealTime = _usesRealTimeItself;
}

void EffectPoolableElement::SetPower(float power)
{
	for (const Owned<EffectElementModificator>& modificator : Modificators)
		if (modificator)
			modificator->SetPower(power);
}

} // namespace rooftop
