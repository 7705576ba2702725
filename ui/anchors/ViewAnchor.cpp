/*
 * Enters scene objects with the anchor service and takes them out again. A ViewAnchor leaves when
 * disabled, a DefaultViewAnchor only when destroyed, so it keeps its place while hidden.
 */
#include "ui/anchors/ViewAnchor.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "ui/anchors/IViewAnchorProviderService.h"

namespace rooftop {

DESCRIBE_DERIVED(ViewAnchor, Component, Anchor, Resource)
DESCRIBE_DERIVED(DefaultViewAnchor, Component, Anchor)

void ViewAnchor::WhenCreated()
{
	// Settled once, so that adding and removing name the same anchor.
	if (!Anchor)
		Anchor = Object();
}

void ViewAnchor::WhenEnabled() { _anchors->Add(*Resource, Anchor); }

void ViewAnchor::WhenDisabled() { _anchors->Remove(*Resource, Anchor); }

void DefaultViewAnchor::WhenCreated()
{
	if (!Anchor)
		Anchor = Object();
}

void DefaultViewAnchor::WhenEnabled() { _anchors->AddDefault(Anchor); }

void DefaultViewAnchor::WhenDestroyed() { _anchors->RemoveDefault(Anchor); }

} // namespace rooftop
