/*
 * Looks up a brain by its id.
 */
#include "game/enemies/turns/BotsBrainProvider.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

IBotsBrain& BotsBrainProvider::Get(BotsBrainId id) const
{
	const auto found = _brains.find(id);
	// A brain that is gone but was never removed counts as missing too.
	if (found == _brains.end() || !found->second)
		throw InvalidOperationException(Format("Can't get bots brain with id {0}", id));
	return *found->second;
}

} // namespace rooftop
