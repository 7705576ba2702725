#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"

namespace rooftop {

class Container;
class TimelinePlayer;

// Puts something live in the place of a proxy for as long as a cutscene plays, and gives it back to the game in a sound
// state. There is one class for each kind of thing.
class ICutsceneRebinder : public Polymorphic, public Referable
{
public:
	virtual void Prepare(Container&) {}
	virtual void Rebind(TimelinePlayer&) {}
	virtual void Complete() {} // also if `Rebind` failed, but never without it

	DESCRIBED(ICutsceneRebinder)
};

} // namespace rooftop
