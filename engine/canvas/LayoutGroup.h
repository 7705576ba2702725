#pragma once

#include "base/maths/Vector2.h"
#include "base/text/TextAnchor.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Rectangle;

// Puts the shown children of its object in a row or a column, in their order. It follows changes in the frame in which
// they happen.
class LayoutGroup : public Component
{
public:
	bool IsVertical = false;
	float Spacing = 0;
	TextAnchor ChildAlignment = TextAnchor::UpperLeft;

	// The space that the children need.
	Vector2 PreferredSize() const;

	// Without waiting for the end of the frame.
	void Rebuild();

	void WhenEnabled() override { Rebuild(); }
	void LateUpdate() override;

	DESCRIBED(LayoutGroup)

private:
	std::uint64_t Fingerprint() const;

	std::uint64_t _built = 0; // what the children looked like when they were last put in place
};

// Makes a rectangle as large as its layout group or label wants to be.
class SizeFitter : public Component
{
public:
	bool FitsWidth = false;
	bool FitsHeight = false;

	void LateUpdate() override;

	DESCRIBED(SizeFitter)
};

// Keeps a rectangle's shape: its height follows its width.
class AspectFitter : public Component
{
public:
	float AspectRatio = 1; // width by height

	void LateUpdate() override;

	DESCRIBED(AspectFitter)
};

} // namespace rooftop
