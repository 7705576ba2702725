#pragma once

#include "engine/canvas/PointerEvents.h"

namespace rooftop {

class Label;

// Opens the links of the text on its object when the player touches them.
class OpenHyperlink : public PointerEvents
{
public:
	void WhenCreated() override;

	DESCRIBED(OpenHyperlink)

private:
	void Open(const Pointer& pointer) const;

	Label* _text = nullptr;
	Subscription _click;
};

} // namespace rooftop
