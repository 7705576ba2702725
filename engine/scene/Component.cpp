/*
 * Ties a component to the lifecycle, which hears of it when it is switched or destroyed while
 * running. Flows are made on first use.
 */
#include "engine/scene/Component.h"

#include "base/Log.h"
#include "engine/flow/Flows.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_INTERFACE(Component)

Component::Component() = default;

Component::~Component()
{
	if (_isRunning)
		Lifecycle::Current().Forget(*this);
}

void* Component::SeenAs(const Description& type) const
{
	// The cast to void* yields the start of the whole object, the address that fits _kind,
	// wherever Component lies within it.
	return CastTo(type, {_kind, dynamic_cast<void*>(const_cast<Component*>(this))});
}

void Component::SetEnabled(bool isEnabled)
{
	_isEnabled = isEnabled;
	// Without an object only the flag is kept.
	if (_object)
		Lifecycle::Current().Refresh(*this);
}

Flows& Component::Flows()
{
	if (!_flows)
	{
		_flows = std::make_unique<rooftop::Flows>();
		// Flows first asked for while the component isn't running start out inactive.
		_flows->SetActive(_isRunning);
	}
	return *_flows;
}

void Component::LogError() const
{
	std::string about = _object->Path().append(", ").append(_kind->Name);
	Log::Current().WriteException(std::current_exception(), about);
}

} // namespace rooftop
