/*
 * Brings calls that content makes by name to the listeners on an object, by comparing the name
 * with their tables of methods. A call that nobody hears is logged as an error, not thrown.
 */
#include "engine/animation/ClipListener.h"

#include "base/Log.h"
#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

void ClipListener::Tell(const SceneObject& object, const ClipEvent& event)
{
	bool isHeard = false;
	object.ForAll<ClipListener>([&](ClipListener& listener) {
		for (const ClipMethod& method : listener.ClipMethods())
		{
			if (method.Name != event.Method)
				continue;
			isHeard = true;
			method.Call(listener, event);
		}
	});
	if (!isHeard)
		Log::Current().Write(
			LogType::Error, Format("Content calls {0}, which nobody here has.", event.Method), object.Path());
}

// Looks through the same tables as Tell but calls nothing, so it can be asked beforehand.
bool ClipListener::IsHeard(const SceneObject& object, std::string_view method)
{
	bool isHeard = false;
	object.ForAll<ClipListener>([&](const ClipListener& listener) {
		isHeard = isHeard || std::ranges::count(listener.ClipMethods(), method, &ClipMethod::Name);
	});
	return isHeard;
}

std::shared_ptr<void> FindArgument(const ClipEvent& event, const Description& type)
{
	return Assets::Current().Get(type, event.Argument);
}

} // namespace rooftop
