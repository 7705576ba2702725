/*
 * Marks an object as a place for webs and keeps the list of those that are enabled. Construct has
 * to run before a handle is enabled, because enabling and disabling go through the provider that
 * it stores.
 */
#include "game/skills/webs/WebHandle.h"

#include "base/container/Container.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(WebHandle, Component, IsAvailableForZipping, IsEnemyHandle, HandleType, ExtraCompensation)

void WebHandle::Construct(IWebHandlesProvider& handles)
{
	_handles = &handles;
	// The flag overrides whatever type was set for the handle.
	if (IsEnemyHandle)
		HandleType = WebHandleType::Enemy;
}

Vector3 WebHandle::Position() const { return Object().Position(); }
bool WebHandle::IsFixed() const { return Object().Find<SphereCollider>() != nullptr; }

float WebHandle::Radius() const
{
	const auto* sphere = Object().Find<SphereCollider>();
	return sphere ? sphere->Radius : 0;
}

Vector3 WebHandle::ClosestPoint(const Vector3& point) const
{
	auto* collider = Object().Find<Collider>();
	return collider ? collider->ClosestPoint(point) : Position();
}

void WebHandlesProvider::Add(IWebHandle& handle) { _handles.emplace_back(handle); }

void WebHandlesProvider::Remove(IWebHandle& handle)
{
	// Empty references are swept out along with the given handle.
	std::erase_if(_handles, [&](const Ref<IWebHandle>& known) { return !known || known.Get() == &handle; });
}

} // namespace rooftop
