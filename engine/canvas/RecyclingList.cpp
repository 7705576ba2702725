/*
 * Shows a long column with slots for just the places in sight. A place counts down the column and,
 * in an endless list, may lie outside the items; Wrap turns it into an item. LateUpdate moves the
 * content first and then lets ShowSlots hide what has left the window and fill what has come in.
 * Hidden objects wait in a pool, which is used up before MakeSlot is asked for another. Slots need
 * both Initialize and a Reset with a count above zero.
 */
#include "engine/canvas/RecyclingList.h"

#include "engine/canvas/Rectangle.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(RecyclingList, ScrollView, ItemSize, Spacing, Padding, ScrollTime, IsEndless)

namespace {

// A list this close to its resting place is left alone, so small rounding differences start no new
// glide.
constexpr float settledDistance = 1;

// Also right for negative places: -1 of 5 gives (-1 + 5) % 5 = 4. The count must not be 0.
int Wrap(int place, int count) { return (place % count + count) % count; }

} // namespace

void RecyclingList::WhenCreated()
{
	// Sets up the listeners that keep WasDragged right; without them each drag would end as a
	// click.
	ScrollView::WhenCreated();
	_click = OnClick.Subscribe([this](const Pointer& pointer) {
		if (!WasDragged())
			Click(pointer);
	});
}

void RecyclingList::Reset(int count)
{
	_count = count;
	for (const Slot& slot : std::exchange(_slots, {}))
		Hide(slot);
	StopScrolling();
	StopMovement();
	BuildContent();
	ShowSlots();
}

void RecyclingList::Refresh()
{
	for (const Slot& slot : _slots)
		FillSlot(*slot.Root, slot.Item);
}

void RecyclingList::ScrollTo(int item, float offset, float pivot)
{
	if (_count == 0)
		return;
	int place = item;
	// With 5 items and place 11 in the middle, item 4 goes to place 9: (11 - 4) / 5 rounds to 1
	// turn, and 9 is nearer than 14.
	if (IsEndless) // the shortest way
		place += _count * static_cast<int>(std::lround(double(FindMiddlePlace() - item) / _count));
	_scrollTarget = ScrollFor(place, offset, pivot);
	_scrollLeft = ScrollTime;
	StopMovement();
	// With a ScrollTime of 0 no glide begins, so the content jumps there.
	if (!IsScrolling())
		SetPosition({Position().x, _scrollTarget});
}

float RecyclingList::ViewportSize() const { return Object().Find<Rectangle>()->Size().y; }

const RecyclingList::Slot* RecyclingList::MiddleSlot() const
{
	auto middle = std::ranges::find(_slots, FindMiddlePlace(), &Slot::Place);
	return middle == _slots.end() ? nullptr : &*middle;
}

void RecyclingList::LateUpdate()
{
	if (!_isInitialized)
		return;
	float size = ViewportSize();
	bool isResized = std::exchange(_builtSize, size) != size;
	if (isResized || _isOutdated)
		BuildContent();
	// The order matters: a glide that Settle starts takes its first step in the next frame, the
	// base class carries on a released drag and tells the position, and slots are chosen last, for
	// where the content then stands.
	Glide();
	Settle();
	ScrollView::LateUpdate();
	ShowSlots();
	if (isResized)
		WhenResized();
}

bool RecyclingList::BeginDrag()
{
	// A running glide would pull the content away from the finger.
	StopScrolling();
	return true;
}

// How far the content is moved up when the item at that place stands there.
float RecyclingList::ScrollFor(int place, float offset, float pivot) const
{
	return Padding + static_cast<float>(place) * Pitch() + ItemSize * pivot - ViewportSize() * offset;
}

int RecyclingList::FindMiddlePlace() const
{
	// The reverse of ScrollFor. With items of 100, spacing 10, padding 20 and a window of 500,
	// place 3 is in the middle at 20 + 330 + 50 - 250 = 150, and (150 + 180) / 110 leads back to
	// 3.
	int place = static_cast<int>(std::lround((Position().y - ScrollFor(0, 0.5f, 0.5f)) / Pitch()));
	return IsEndless ? place : std::clamp(place, 0, std::max(_count - 1, 0));
}

void RecyclingList::BuildContent()
{
	_isOutdated = false;
	Rectangle& content = *Content;
	// Read before the anchors and pivot change, since these change what the position counts from.
	// It is put back below.
	float scroll = Position().y;
	float length = static_cast<float>(_count) * Pitch();
	content.SetAnchors({content.AnchorMin.x, 1}, {content.AnchorMax.x, 1});
	content.SetPivot({content.Pivot.x, 1});
	// The last item has no spacing behind it: 3 items of 100 with spacing 10 and padding 20 take
	// 330 - 10 + 40 = 360. An empty list could come out negative.
	content.SetHeight(std::max(length - Spacing + 2 * Padding, 0.0f));
	if (!IsEndless)
		scroll = std::clamp(scroll, 0.0f, std::max(content.Size().y - ViewportSize(), 0.0f));
	SetPosition({Position().x, scroll});
	for (const Slot& slot : std::exchange(_slots, {}))
		Hide(slot);
}

void RecyclingList::Glide()
{
	if (!IsScrolling())
		return;
	float seconds = FrameLoop::Current().Time().UnscaledDeltaTime();
	// Dividing by the time left keeps the speed even: with 0.2 s left, a frame of 0.05 s covers a
	// quarter of the way, the next a third of the rest. The last frame covers all that is left.
	float part = std::min(seconds / _scrollLeft, 1.0f);
	_scrollLeft = std::max(_scrollLeft - seconds, 0.0f);
	Vector2 now = Position();
	SetPosition({now.x, now.y + (_scrollTarget - now.y) * part});
}

void RecyclingList::Settle()
{
	if (_count == 0 || IsHeld() || IsMoving() || IsScrolling())
		return;
	int middle = FindMiddlePlace();
	// ScrollTo takes an item, and in an endless list finds its way from the wrapped item back to
	// this same place.
	if (std::abs(Position().y - ScrollFor(middle, 0.5f, 0.5f)) > settledDistance)
		ScrollTo(IsEndless ? Wrap(middle, _count) : middle);
}

void RecyclingList::ShowSlots()
{
	if (!_isInitialized || _count == 0)
		return;
	float top = Position().y - Padding;
	// The first place whose lower end is below the window's top. With items of 100, a pitch of 110
	// and top at 130, item 0 has ended at 100, so this gives 1.
	int first = static_cast<int>(std::floor((top - ItemSize) / Pitch())) + 1;
	int end = static_cast<int>(std::ceil((top + ViewportSize()) / Pitch()));
	if (!IsEndless)
	{
		first = std::max(first, 0);
		end = std::min(end, _count);
	}
	// Done before new places are shown, so that the objects it frees can be used for them at once.
	std::erase_if(_slots, [&](const Slot& slot) {
		bool isOut = slot.Place < first || slot.Place >= end;
		if (isOut)
			Hide(slot);
		return isOut;
	});
	for (int place = first; place < end; ++place)
		if (!std::ranges::binary_search(_slots, place, {}, &Slot::Place))
			Show(place);
}

SceneObject& RecyclingList::TakeRoot(int item)
{
	if (_idle.empty())
		return MakeSlot(item);
	SceneObject& root = *_idle.back();
	_idle.pop_back();
	return root;
}

void RecyclingList::Show(int place)
{
	int item = Wrap(place, _count);
	SceneObject& root = TakeRoot(item);
	// Keeps the slots sorted by place, which the binary search in ShowSlots relies on.
	_slots.insert(std::ranges::upper_bound(_slots, place, {}, &Slot::Place), Slot{item, root, place});
	root.SetActive(true);
	FillSlot(root, item);

	Rectangle& area = *root.Find<Rectangle>();
	area.SetAnchors({0.5f, 1}, {0.5f, 1});
	float top = Padding + static_cast<float>(place) * Pitch();
	// Moves from the item's upper edge down to its pivot: with top at 130, a size of 100 and a
	// pivot of 0.5 it stands at -180.
	area.SetPosition({0, -top - ItemSize * (1 - area.Pivot.y)});
}

void RecyclingList::Hide(const Slot& slot)
{
	// An empty reference must not get into the pool, as TakeRoot dereferences what it takes.
	if (!slot.Root)
		return;
	slot.Root->SetActive(false);
	_idle.push_back(slot.Root);
}

} // namespace rooftop
