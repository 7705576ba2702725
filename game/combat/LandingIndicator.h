#pragma once

#include "studio/pools/ProgressivePoolObject.h"

#include <memory>

namespace rooftop {

class IProjectileTarget;
class Projectile;
class Renderer;

// Shows on the ground where a projectile will come down, as long as it flies. Its template has no `AutoHide`.
class LandingIndicator : public ProgressivePoolObject
{
public:
	Ref<Renderer> Shadow;

	void Init(Projectile& projectile, std::shared_ptr<const IProjectileTarget> target);

	void Update() override;
	void Reset() override;

	DESCRIBED(LandingIndicator)

private:
	void FollowTarget();

	Ref<Projectile> _projectile;
	std::shared_ptr<const IProjectileTarget> _target;
};

} // namespace rooftop
