#pragma once

#include "engine/scene/Component.h"
#include "metagame/resources/IResource.h"

namespace rooftop {

class IViewAnchorProviderService;

// The counter of a resource: what the player gets of it flies here while this is on the screen.
class ViewAnchor : public Component
{
public:
	Ref<SceneObject> Anchor; // by default this object
	Owned<IResource> Resource;

	void Construct(IViewAnchorProviderService& anchors) { _anchors = &anchors; }
	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(ViewAnchor)

private:
	IViewAnchorProviderService* _anchors = nullptr;
};

// Where resources start from, and where they fly to if nothing counts them. The window that opened last has the place.
class DefaultViewAnchor : public Component
{
public:
	Ref<SceneObject> Anchor; // by default this object

	void Construct(IViewAnchorProviderService& anchors) { _anchors = &anchors; }
	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenDestroyed() override;

	DESCRIBED(DefaultViewAnchor)

private:
	IViewAnchorProviderService* _anchors = nullptr;
};

} // namespace rooftop
