/*
 * Starts a timer whenever the object is switched on with `AutoHide` set, and returns the element
 * when it ends.
 */
#include "studio/pools/ProgressivePoolObject.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressivePoolObject, PoolableElement, AutoHide, HideTime)

void ProgressivePoolObject::WhenEnabled()
{
	if (AutoHide)
		Flows().Start(Hide());
}

Flow<> ProgressivePoolObject::Hide()
{
	co_await Seconds(HideTime);
	ReturnElement();
}

} // namespace rooftop
