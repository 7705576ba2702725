#include "engine/canvas/Layout.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(Layout)

namespace {

constexpr int maxRounds = 4; // for layouts that can't agree

} // namespace

void Layout::WhenEnabled() { Layouts::Current().Add(*this); }

void Layout::WhenDisabled() { Layouts::Current().Remove(*this); }

Layouts& Layouts::Current() { return Context::Current().Get<Layouts>(); }

Layouts::Layouts()
{
	FrameLoop::Current().Add(FramePhase::LateUpdates, [this] { Settle(); });
}

void Layouts::Settle()
{
	for (int round = 0; round < maxRounds && SettleOnce(); ++round)
	{
	}
}

// Inner ones are enabled later than those around them, whose size depends on theirs. Where that isn't so,
// another round puts it right.
bool Layouts::SettleOnce()
{
	bool hasChanged = false;
	for (std::size_t i = _running.size(); i-- > 0;)
		hasChanged |= _running[i]->Settle();
	return hasChanged;
}

void Layouts::Remove(Layout& layout)
{
	auto last = std::ranges::find(_running.rbegin(), _running.rend(), Ref<Layout>(layout));
	if (last != _running.rend())
		_running.erase(std::next(last).base());
}

} // namespace rooftop
