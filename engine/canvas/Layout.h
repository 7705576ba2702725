#pragma once

#include "engine/scene/Component.h"

#include <vector>

namespace rooftop {

// Gives rectangles their places or sizes. It looks at the end of every frame whether anything changed that
// these depend on.
class Layout : public Component
{
public:
	// Does its work if there is any, and answers whether there was.
	virtual bool Settle() = 0;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(Layout)
};

// All layouts that run. What depends on each other settles in the same frame.
class Layouts
{
public:
	static Layouts& Current();

	Layouts();
	Layouts(const Layouts&) = delete;

	// Settles all layouts at once, without waiting for the end of the frame.
	void Settle();

	void Add(Layout& layout) { _running.push_back(layout); }
	void Remove(Layout& layout);

private:
	bool SettleOnce();

	std::vector<Ref<Layout>> _running;
};

} // namespace rooftop
