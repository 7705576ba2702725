/*
 * Switches the window's scene object on or off and calls back only after a real change, so a
 * repeated call never reaches the callback.
 */
#include "ui/core/WindowBase.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

void WindowBase::Show(const CompleteAction& completeAction)
{
	if (Object().IsActiveInHierarchy())
		return;
	Object().SetActive(true);
	if (completeAction)
		completeAction();
}

void WindowBase::Hide(const CompleteAction& completeAction)
{
	if (!Object().IsActiveInHierarchy())
		return;
	Object().SetActive(false);
	if (completeAction)
		completeAction();
}

} // namespace rooftop
