/*
 * Turns a touch on a text into opening the link under it: the click subscription passes the
 * pointer on to the label's link search.
 */
#include "ui/widgets/OpenHyperlink.h"

#include "base/Errors.h"
#include "engine/canvas/Label.h"
#include "engine/phone/IDevice.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(OpenHyperlink, PointerEvents)

void OpenHyperlink::WhenCreated()
{
	_text = Object().Find<Label>();
	// Open uses the label unchecked, so a missing one stops here.
	if (!_text)
		throw InvalidOperationException(Object().Path() + " has no Label with links.");
	_click = OnClick.Subscribe([this](const Pointer& pointer) { Open(pointer); });
}

void OpenHyperlink::Open(const Pointer& pointer) const
{
	if (std::optional<std::string> address = _text->FindLink(pointer.Position))
		IDevice::Current().Open(*address);
}

} // namespace rooftop
