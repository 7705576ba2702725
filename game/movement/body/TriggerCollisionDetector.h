/*
 * Declares a trigger zone that turns physics callbacks into two events, with the object that came
 * or went as their argument.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/movement/ITriggerCollisionDetector.h"

namespace rooftop {

// Makes a sphere collider of its own.
class TriggerCollisionDetector final : public Component, public ITriggerCollisionDetector
{
public:
	// Call it once, right after the component is added: it adds the rigidbody and the sphere that
	// the other methods look up.
	void Initialize();

	const Event<SceneObject&>& Entered() const override { return _entered; }
	const Event<SceneObject&>& Left() const override { return _left; }
	bool Contains(const IUnitBody& body) const override;
	bool IsActive() const override;
	void SetActive(bool isActive) override;
	TriggerCollisionDetector& SetRadius(float radius) override;
	TriggerCollisionDetector& SetLayer(Layer layer) override;

	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;

	DESCRIBED(TriggerCollisionDetector)

private:
	Event<SceneObject&> _entered;
	Event<SceneObject&> _left;
};

} // namespace rooftop
