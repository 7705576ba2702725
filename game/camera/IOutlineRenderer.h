#pragma once

namespace rooftop {

class OutlineHighlight;

// What stands out is only drawn while the renderer is asked for it.
class IOutlineRenderer
{
public:
	virtual ~IOutlineRenderer() = default;

	// To be called as soon as it is highlighted. What the hero's sense finds is drawn anyway.
	virtual void DrawWhileHighlighted(OutlineHighlight& outline) = 0;
};

} // namespace rooftop
