#pragma once

#include "base/maths/Vector2.h"
#include "base/text/TextAnchor.h"
#include "engine/canvas/Layout.h"

namespace rooftop {

// Puts the shown children of its object in a row or a column, in their order.
class LayoutGroup : public Layout
{
public:
	bool IsVertical = false;
	float Spacing = 0;
	TextAnchor ChildAlignment = TextAnchor::UpperLeft;

	// The space that the children need.
	Vector2 PreferredSize() const;

	// Places the children at once, after everything that this depends on, even if a child was moved away by hand.
	void Rebuild();

	bool Settle() override;
	void WhenEnabled() override;

	DESCRIBED(LayoutGroup)

private:
	void PlaceChildren() const;
	std::uint64_t Fingerprint() const;

	std::uint64_t _settled = 0; // what the children looked like when they were last put in place
};

// What a layout group leaves where it is, such as a background that fills the group.
class OutsideLayout : public Component
{
	DESCRIBED(OutsideLayout)
};

// Makes a rectangle as large as its layout group or label wants to be.
class SizeFitter : public Layout
{
public:
	bool FitsWidth = false;
	bool FitsHeight = false;

	bool Settle() override;

	DESCRIBED(SizeFitter)
};

// Keeps a rectangle's shape: its height follows its width.
class AspectFitter : public Layout
{
public:
	float AspectRatio = 1; // width by height

	bool Settle() override;

	DESCRIBED(AspectFitter)
};

} // namespace rooftop
