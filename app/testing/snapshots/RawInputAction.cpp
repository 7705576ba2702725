/*
 * Writes a recorded action as readable text, with the payload in the form of whichever type it
 * holds; a button's name stands as it is.
 */
#include "app/testing/snapshots/RawInputAction.h"

#include "base/text/Format.h"

namespace rooftop {

std::string RawInputAction::PayloadText() const
{
	if (const auto* way = std::get_if<Vector2>(&Data))
		return Format("{0}_{1}", way->x, way->y);
	if (const bool* isTouched = std::get_if<bool>(&Data))
		return Format("{0}", *isTouched);
	return std::get<std::string>(Data);
}

std::string RawInputAction::ToString() const { return Format("{0}:{1}_{2}", Delay, Type, PayloadText()); }

} // namespace rooftop
