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

// The place from which resources fly, and to which those without a counter fly, until another window with such a place opens.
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
