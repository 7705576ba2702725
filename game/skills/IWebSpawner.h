#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"

namespace rooftop {

class SceneObject;
struct MathWebConfig;
struct Vector3;

// A web line. It grows to its target, and vanishes by itself after `Despawn` or `Destroy`.
class IWebRenderer
{
public:
	virtual ~IWebRenderer() = default;

	virtual const Event<>& OnSpawnComplete() const = 0; // the web has reached its target
	virtual const Event<>& OnDestroyed() const = 0;

	// The ends of the web follow these two objects.
	virtual void Shoot(SceneObject& from, SceneObject& to) = 0;
	virtual void Shoot(SceneObject& from, const Vector3& point) = 0;
	virtual void SetTargetConstraint(SceneObject& target) = 0;

	// The web falls off at these ends, and fades.
	virtual void Despawn(bool detachStart, bool detachFinish) = 0;
	virtual void Destroy(float duration) = 0;
	virtual void Destroy() = 0;
};

// Makes all web lines. Whoever shoots one keeps a `Ref`, and asks it each time whether it still exists.
class IWebSpawner
{
public:
	virtual ~IWebSpawner() = default;

	virtual Ref<IWebRenderer> Spawn() = 0;
	virtual Ref<IWebRenderer> Spawn(const MathWebConfig& config) = 0;
	virtual void ClearAll() = 0;
};

} // namespace rooftop
