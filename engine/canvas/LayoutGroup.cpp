/*
 * Places children in a row or a column, and fits rectangles to their contents or to a shape.
 * Layouts calls Settle in rounds while a layout reports a change, up to a limit, so Settle must
 * answer false once nothing is left to do. A group knows this by a fingerprint of its settings and
 * sizes, a fitter by comparing sizes. When a fitter resizes a group's rectangle, that fingerprint
 * changes and the group places its children again.
 */
#include "engine/canvas/LayoutGroup.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

#include <bit>

namespace rooftop {

DESCRIBE_DERIVED(LayoutGroup, Layout, IsVertical, Spacing, ChildAlignment)
DESCRIBE_DERIVED(OutsideLayout, Component)
DESCRIBE_DERIVED(SizeFitter, Layout, FitsWidth, FitsHeight)
DESCRIBE_DERIVED(AspectFitter, Layout, AspectRatio)

namespace {

template<class Use>
void ForShownChildren(const SceneObject& object, Use use)
{
	for (SceneObject& child : object.Children())
		if (child.IsActive() && !child.Find<OutsideLayout>())
			if (Rectangle* rectangle = child.Find<Rectangle>())
				use(*rectangle);
}

// Answers whether the size has changed.
bool SetSize(Rectangle& rectangle, Vector2 size)
{
	Vector2 before = rectangle.Size();
	if (size.x == before.x && size.y == before.y)
		return false;
	// Only the difference goes into SizeDelta, which needn't equal the size: a size of 100 with a
	// delta of -20, set to 130, gives a delta of 10.
	rectangle.SetSizeDelta(rectangle.SizeDelta + size - before);
	return true;
}

} // namespace

Vector2 LayoutGroup::PreferredSize() const
{
	Vector2 total;
	int count = 0;
	ForShownChildren(Object(), [&](const Rectangle& child) {
		Vector2 size = child.Size();
		float gap = count++ > 0 ? Spacing : 0;
		total = IsVertical ? Vector2{std::max(total.x, size.x), total.y + size.y + gap}
			: Vector2{total.x + size.x + gap, std::max(total.y, size.y)};
	});
	return total;
}

void LayoutGroup::Rebuild()
{
	_settled = 0;
	Layouts::Current().Settle();
}

void LayoutGroup::WhenEnabled()
{
	Layout::WhenEnabled();
	_settled = 0;
}

bool LayoutGroup::Settle()
{
	std::uint64_t now = Fingerprint();
	if (now == _settled)
		return false;
	PlaceChildren();
	// Placing keeps the children's sizes, so the fingerprint taken before it still holds and the
	// next call has nothing to do.
	_settled = now;
	return true;
}

void LayoutGroup::PlaceChildren() const
{
	const Rectangle* own = Object().Find<Rectangle>();
	if (!own)
		return;
	int place = static_cast<int>(ChildAlignment);
	Vector2 before = {(place % 3) / 2.0f, (place / 3) / 2.0f}; // the part of the free space left of and above them
	Vector2 area = own->Size();
	Vector2 free = area - PreferredSize();

	// Too little room gives a negative start: children of 400 centred in an area of 300 begin at
	// -50 and stick out evenly.
	float next = IsVertical ? free.y * before.y : free.x * before.x; // from the upper left corner
	ForShownChildren(Object(), [&](Rectangle& child) {
		Vector2 size = child.Size();
		Vector2 corner = {IsVertical ? (area.x - size.x) * before.x : next,
			IsVertical ? next : (area.y - size.y) * before.y};
		child.SetAnchors({0, 1}, {0, 1});
		child.SetSizeDelta(size);
		// From the upper left anchor to the pivot, with y going up: a child of 100 by 40 with its
		// corner at 10, 20 and its pivot in the middle goes to 60, -40.
		child.SetPosition({corner.x + child.Pivot.x * size.x, -corner.y - (1 - child.Pivot.y) * size.y});
		next += Spacing + (IsVertical ? size.y : size.x);
	});
}

// A number that changes with everything that the places of the children depend on.
std::uint64_t LayoutGroup::Fingerprint() const
{
	std::uint64_t print = 14695981039346656037u;
	auto add = [&](std::uint64_t value) { print = (print ^ value) * 1099511628211u; };
	auto addSize = [&](Vector2 size) {
		add(std::bit_cast<std::uint32_t>(size.x));
		add(std::bit_cast<std::uint32_t>(size.y));
	};
	add(IsVertical);
	add(static_cast<std::uint64_t>(ChildAlignment));
	addSize({Spacing, 0});
	if (const Rectangle* own = Object().Find<Rectangle>())
		addSize(own->Size());
	ForShownChildren(Object(), [&](const Rectangle& child) {
		// With the ids, swapping two equally large children counts as a change too.
		add(child.Object().InstanceId());
		addSize(child.Size());
	});
	return print;
}

bool SizeFitter::Settle()
{
	Rectangle* own = Object().Find<Rectangle>();
	const auto* group = Object().Find<LayoutGroup>();
	const auto* label = Object().Find<Label>();
	if (!own || !(group || label) || !(FitsWidth || FitsHeight))
		return false;
	Vector2 size = own->Size();
	// Where there are both, the group decides and the label is ignored.
	Vector2 wanted = group ? group->PreferredSize() : label->PreferredSize();
	return SetSize(*own, {FitsWidth ? wanted.x : size.x, FitsHeight ? wanted.y : size.y});
}

bool AspectFitter::Settle()
{
	Rectangle* own = Object().Find<Rectangle>();
	if (!own || AspectRatio <= 0)
		return false;
	float width = own->Size().x;
	return SetSize(*own, {width, width / AspectRatio});
}

} // namespace rooftop
