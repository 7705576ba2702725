#pragma once

#include "engine/canvas/ScrollView.h"

#include <span>
#include <vector>

namespace rooftop {

class SceneObject;

// A column of equal items, from the top, that may be long or endless: only those in sight have a slot, which
// is filled anew for the next that comes. It settles with an item in its middle. Its object is the window
// onto it.
class RecyclingList : public ScrollView
{
public:
	struct Slot
	{
		int Item;
		Ref<SceneObject> Root;
		int Place; // in the column; in an endless one also before the first item and behind the last
	};

	// Whoever changes these later asks for `Rebuild`.
	float ItemSize = 100;
	float Spacing = 0;
	float Padding = 0;       // above the first item and below the last
	float ScrollTime = 0.2f; // seconds
	bool IsEndless = false;  // the first item follows the last

	// The list shows nothing before this is called.
	void Initialize() { _isInitialized = true; }
	bool IsInitialized() const { return _isInitialized; }

	// Shows so many items, all filled anew.
	void Reset(int count);
	int ItemCount() const { return _count; }

	// Fills the items in sight anew, where they are.
	void Refresh();

	// Builds the list anew in the next frame.
	void Rebuild() { _isOutdated = true; }

	// Glides until the item's `pivot` stands at the window's `offset`; for either 0 is the top and 1 the bottom.
	void ScrollTo(int item, float offset = 0.5f, float pivot = 0.5f);
	bool IsScrolling() const { return _scrollLeft > 0; }
	void StopScrolling() { _scrollLeft = 0; }

	float ViewportSize() const;

	// The slots in sight, from the top, and the one nearest to the middle; null where there is none.
	std::span<const Slot> Slots() const { return _slots; }
	const Slot* MiddleSlot() const;

	void WhenCreated() override;
	void LateUpdate() override;

	DESCRIBED(RecyclingList)

protected:
	// An object below the content that can show any item, and what makes it show this one.
	virtual SceneObject& MakeSlot(int item) = 0;
	virtual void FillSlot(SceneObject& slot, int item) = 0;

	// Called when the window has another size.
	virtual void WhenResized() {}

	// Called for a touch that was no drag.
	virtual void Click(const Pointer&) {}

	bool BeginDrag() override;
	bool HasEnds() const override { return !IsEndless; }

private:
	float Pitch() const { return ItemSize + Spacing; }
	float ScrollFor(int place, float offset, float pivot) const;
	int FindMiddlePlace() const;
	void BuildContent();
	void Glide();
	void Settle();
	void ShowSlots();
	SceneObject& TakeRoot(int item);
	void Show(int place);
	void Hide(const Slot& slot);

	int _count = 0;
	bool _isInitialized = false;
	bool _isOutdated = true;
	float _builtSize = 0;     // of the window
	float _scrollTarget = 0;
	float _scrollLeft = 0;    // seconds
	std::vector<Slot> _slots; // by place
	std::vector<Ref<SceneObject>> _idle;
	Subscription _click;
};

} // namespace rooftop
