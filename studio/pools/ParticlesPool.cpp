/*
 * Plays particles after the base pool has handed them out, and stops them before they go back.
 */
#include "studio/pools/ParticlesPool.h"

namespace rooftop {

DESCRIBE_DERIVED(ParticlesPool, Component, Prefab, Parent, InitOnStart, CountInstancedObjectsOnStart)

ParticleSystem& ParticlesPool::Spawn()
{
	ParticleSystem& particles = SimplePool::Spawn();
	particles.Play();
	return particles;
}

void ParticlesPool::Despawn(const Ref<ParticleSystem>& item)
{
	// The item may be gone already.
	if (item)
		item->Stop();
	SimplePool::Despawn(item);
}

} // namespace rooftop
