#pragma once

#include "engine/rendering/ParticleSystem.h"
#include "studio/pools/SimplePool.h"

namespace rooftop {

// Hands out particles that begin anew each time.
class ParticlesPool : public SimplePool<ParticleSystem>
{
public:
	using SimplePool::Spawn;
	ParticleSystem& Spawn() override;
	void Despawn(const Ref<ParticleSystem>& item) override;

	DESCRIBED(ParticlesPool)
};

} // namespace rooftop
