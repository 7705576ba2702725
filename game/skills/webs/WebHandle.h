#pragma once

#include "engine/scene/Component.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/IWebHandlesProvider.h"

#include <vector>

namespace rooftop {

class Collider;
class SphereCollider;

// A place where webs stick: all over the object's collider, or only in the middle of a sphere.
class WebHandle final : public Component, public IWebHandle
{
public:
	bool IsAvailableForZipping = false;
	bool IsEnemyHandle = false;
	WebHandleType HandleType = WebHandleType::Environment;
	float ExtraCompensation = 0; // metres by which the handle counts as farther from the hero's aim

	void Construct(IWebHandlesProvider& handles);

	WebHandleType Type() const override { return HandleType; }
	void SetType(WebHandleType type) override { HandleType = type; }
	SceneObject& Transform() const override { return Object(); }
	Vector3 Position() const override;
	bool IsFixed() const override;
	bool IsEnemy() const override { return IsEnemyHandle; }

	float Radius() const; // the sphere's radius; 0 for other colliders
	Vector3 ClosestPoint(const Vector3& point) const;

	void WhenEnabled() override { _handles->Add(*this); }
	void WhenDisabled() override { _handles->Remove(*this); }

	DESCRIBED(WebHandle)

private:
	IWebHandlesProvider* _handles = nullptr;
};

class WebHandlesProvider final : public IWebHandlesProvider
{
public:
	std::span<const Ref<IWebHandle>> All() const override { return _handles; }
	void Add(IWebHandle& handle) override;
	void Remove(IWebHandle& handle) override;

private:
	std::vector<Ref<IWebHandle>> _handles;
};

} // namespace rooftop
