/*
 * Raises the error for a failed `Bind`, naming the track's kind and the refused one.
 */
#include "engine/timeline/TimelineTrack.h"

#include "base/text/Format.h"

namespace rooftop {

DESCRIBE_INTERFACE(TimelineTrack)

void TimelineTrack::ThrowCannotBind(std::string_view kind) const
{
	throw InvalidOperationException(Format("{0} can't act on {1}.", KindName(*this), kind));
}

} // namespace rooftop
