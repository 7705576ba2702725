#pragma once

#include "engine/scene/Component.h"
#include "metagame/resources/IResource.h"

namespace rooftop {

class IViewAnchorProviderService;

// The counter of a resource: what the player gets of it flies here while this is on the screen.
class ViewAnchor : public Component
{
public:
	Ref<SceneObject> Anchor; // this object, if there is no better place
	Owned<IResource> Resource;

	void Construct(IViewAnchorProviderService& anchors) { _anchors = &anchors; }
	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(ViewAnchor)

private:
	IViewAnchorProviderService* _anchors = nullptr;
};

// Where resources fly from, or to without a counter, as long as no other window with such a place has opened.
class DefaultViewAnchor : public Component
{
public:
	Ref<SceneObject> Anchor; // as above

	void Construct(IViewAnchorProviderService& anchors) { _anchors = &anchors; }
	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenDestroyed() override;

	DESCRIBED(DefaultViewAnchor)

private:
	IViewAnchorProviderService* _anchors = nullptr;
};

} // namespace rooftop
