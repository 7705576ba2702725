#pragma once

#include "ui/core/ViewBase.h"
#include "ui/views/IComponentViewFactory.h"

#include <algorithm>
#include <concepts>

namespace rooftop {

// A view's part that holds a view for each item of a collection, or of a list that is replaced as a whole. Templates name
// the object below which they stand:
//
//     ViewList<SkillView> Skills;      // follows the view model's `Collection<std::shared_ptr<SkillViewModel>> Skills`
//
// The views stay when the owner is unbound, so that the same items find them again.
class AnyViewList : public Ref<SceneObject>
{
public:
	int Count() const { return static_cast<int>(_views.size()); }

	// Gives the view of the item back; harmless where it has none.
	void Remove(const ViewModelBase& item);
	void Clear();

	// The item's view; null where it has none.
	ViewBase* Find(const ViewModelBase& item) const;

protected:
	template<class Items>
	void KeepOnly(const Items& items)
	{
		for (std::size_t i = _views.size(); i-- > 0;)
			if (std::ranges::none_of(items, [&](const auto& item) { return IsOf(_views[i], *item); }))
				RemoveAt(i);
	}

	// The factory of the view that owns this list.
	IComponentViewFactory& Factory() const;

	std::vector<Ref<ViewBase>> _views;

private:
	static bool IsOf(const Ref<ViewBase>& view, const ViewModelBase& item);
	void RemoveAt(std::size_t index);
};

template<class ItemView>
class ViewList : public AnyViewList
{
public:
	using Model = typename ItemView::Model;
	using Item = std::shared_ptr<Model>;

	ItemView& operator[](int index) const { return static_cast<ItemView&>(*_views[index]); }

	// Where items are of several kinds, their view has a static `Make` that gives the right one. One that says
	// `static constexpr bool NeedsServices = false` is made faster.
	void Add(const Item& item)
	{
		if constexpr (requires { ItemView::Make(Factory(), item, **this); })
			_views.push_back(ItemView::Make(Factory(), item, **this));
		else if constexpr (requires { ItemView::NeedsServices; })
			_views.push_back(Factory().template Get<ItemView>(item, **this, ItemView::NeedsServices));
		else
			_views.push_back(Factory().template Get<ItemView>(item, **this));
	}

	// Shows other items than before, in this order.
	void Show(const std::vector<Item>& items)
	{
		Clear();
		for (const Item& item : items)
			Add(item);
	}

	void Follow(const Collection<Item>& items, ItemChange change, const void* item)
	{
		if (change == ItemChange::Removed)
			return Remove(**static_cast<const Item*>(item));
		if (change == ItemChange::Added)
			return AddMissing(*static_cast<const Item*>(item));
		KeepOnly(items);
		for (const Item& each : items)
			AddMissing(each);
	}

private:
	void AddMissing(const Item& item)
	{
		if (!Find(*item))
			Add(item);
	}
};

template<class ItemView>
void Fill(ViewList<ItemView>& list, const std::vector<std::shared_ptr<typename ItemView::Model>>& items)
{
	list.Show(items);
}

// Templates write the list as the reference that it begins with.
template<std::derived_from<AnyViewList> T>
struct ValueDescription<T>
{
	static constexpr const Description& Info = ValueDescription<Ref<SceneObject>>::Info;
};

} // namespace rooftop
