#include "engine/canvas/LayoutGroup.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

#include <bit>

namespace rooftop {

DESCRIBE_DERIVED(LayoutGroup, Component, IsVertical, Spacing, ChildAlignment)
DESCRIBE_DERIVED(SizeFitter, Component, FitsWidth, FitsHeight)
DESCRIBE_DERIVED(AspectFitter, Component, AspectRatio)

namespace {

template<class Use>
void ForShownChildren(const SceneObject& object, Use use)
{
	for (SceneObject& child : object.Children())
		if (child.IsActive())
			if (Rectangle* rectangle = child.Find<Rectangle>())
				use(*rectangle);
}

void SetSize(Rectangle& rectangle, std::optional<float> width, std::optional<float> height)
{
	Vector2 size = rectangle.Size();
	if (width && *width != size.x)
		rectangle.SetWidth(*width);
	if (height && *height != size.y)
		rectangle.SetHeight(*height);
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
	const Rectangle* own = Object().Find<Rectangle>();
	if (!own)
		return;
	Rect area = own->Area();
	Vector2 free = Vector2{area.width, area.height} - PreferredSize();
	int place = static_cast<int>(ChildAlignment);
	float left = (place % 3) / 2.0f;
	float above = (place / 3) / 2.0f;

	// From the upper left corner on.
	Vector2 next = {area.x + (IsVertical ? 0 : free.x * left), area.y + area.height - (IsVertical ? free.y * above : 0)};
	ForShownChildren(Object(), [&](Rectangle& child) {
		Vector2 size = child.Size();
		Vector2 corner = IsVertical ? Vector2{area.x + (area.width - size.x) * left, next.y}
			: Vector2{next.x, area.y + area.height - (area.height - size.y) * above};
		child.SetAnchors({0, 1}, {0, 1});
		child.SetWidth(size.x);
		child.SetHeight(size.y);
		child.SetPosition({corner.x - area.x + child.Pivot.x * size.x,
			corner.y - area.y - area.height - (1 - child.Pivot.y) * size.y});
		(IsVertical ? next.y : next.x) += IsVertical ? -size.y - Spacing : size.x + Spacing;
	});
	_built = Fingerprint();
}

void LayoutGroup::LateUpdate()
{
	if (Fingerprint() != _built)
		Rebuild();
}

// Changes with whatever the places of the children depend on.
std::uint64_t LayoutGroup::Fingerprint() const
{
	std::uint64_t print = 14695981039346656037u;
	auto add = [&](std::uint64_t value) { print = (print ^ value) * 1099511628211u; };
	auto addSize = [&](Vector2 size) {
		add(std::bit_cast<std::uint32_t>(size.x));
		add(std::bit_cast<std::uint32_t>(size.y));
	};
	if (const Rectangle* own = Object().Find<Rectangle>())
		addSize(own->Size());
	ForShownChildren(Object(), [&](const Rectangle& child) {
		add(child.Object().InstanceId());
		addSize(child.Size());
	});
	return print;
}

void SizeFitter::LateUpdate()
{
	Rectangle* own = Object().Find<Rectangle>();
	const auto* group = Object().Find<LayoutGroup>();
	const auto* label = Object().Find<Label>();
	if (!own || !(group || label))
		return;
	Vector2 wanted = group ? group->PreferredSize() : label->PreferredSize();
	SetSize(*own, FitsWidth ? std::optional(wanted.x) : std::nullopt, FitsHeight ? std::optional(wanted.y) : std::nullopt);
}

void AspectFitter::LateUpdate()
{
	Rectangle* own = Object().Find<Rectangle>();
	if (own && AspectRatio > 0)
		SetSize(*own, std::nullopt, own->Size().x / AspectRatio);
}

} // namespace rooftop
