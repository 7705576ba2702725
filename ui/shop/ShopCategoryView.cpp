/*
 * Builds the columns of one shop category from its view model. On binding, a product gets a copy
 * of the template that fits its type and size, placed in the column that the product names, and
 * columns left empty are then hidden. The copies are kept in _slots until unbinding destroys them.
 */
#include "ui/shop/ShopCategoryView.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/Scenes.h"
#include "ui/shop/ShopSlots.h"

namespace rooftop {

DESCRIBE_DERIVED(ShopCategoryView, ViewBase, Label, PremiumSlot, BigSlot, TallSlot, SmallSlot, RootForLeftOffers,
	RootForCenterOffers, RootForRightOffers)

void ShopCategoryView::OnBind()
{
	Label->SetTerm(ViewModel()->LocalizedCategoryNameKey);
	for (const auto& product : ViewModel()->Products)
		AddSlot(product);
	// Has to come after the loop, since it counts the children that the slots have become.
	HideEmptyColumns();
}

void ShopCategoryView::OnUnbind()
{
	// The list is emptied first, so a later binding starts without old slots.
	for (const Ref<SceneObject>& slot : std::exchange(_slots, {}))
		if (slot)
			slot->Destroy();
}

void ShopCategoryView::AddSlot(const std::shared_ptr<AbstractShopProductViewModel>& product)
{
	SceneObject& column = FindColumn(product->OrderingInShopCategory);
	auto make = [&](const Component& original) -> SceneObject& {
		return Scenes::Current().Instantiate(original.Object(), {.Parent = &column});
	};
	if (auto regular = std::dynamic_pointer_cast<RegularShopProductViewModel>(product))
	{
		_slots.push_back(make(FindTemplate(regular->Size)));
		// The copy is initialized, not the template. It is already in _slots by then, so OnUnbind
		// finds it even if this throws.
		_slots.back()->Find<RegularShopSlot>()->Initialize(regular);
	}
	else if (auto premium = std::dynamic_pointer_cast<PremiumShopProductViewModel>(product))
	{
		_slots.push_back(make(*PremiumSlot));
		_slots.back()->Find<PremiumShopSlot>()->Initialize(premium);
	}
	else
	{
		// typeid on a reference to a polymorphic type gives the type of the object itself, so the
		// message names the concrete class.
		const AbstractShopProductViewModel& unknown = *product;
		throw NotImplementedException(
			Format("The shop product view model of type {0} is not supported", typeid(unknown).name()));
	}
}

SceneObject& ShopCategoryView::FindColumn(OrderingInShopCategory ordering) const
{
	switch (ordering)
	{
		case OrderingInShopCategory::Left: return *RootForLeftOffers;
		case OrderingInShopCategory::Center: return *RootForCenterOffers;
		case OrderingInShopCategory::Right: return *RootForRightOffers;
	}
	throw ArgumentOutOfRangeException(Format("The shop has no column {0}.", static_cast<int>(ordering)), "ordering");
}

const RegularShopSlot& ShopCategoryView::FindTemplate(RegularShopProductSize size) const
{
	switch (size)
	{
		case RegularShopProductSize::Small: return *SmallSlot;
		case RegularShopProductSize::Tall: return *TallSlot;
		case RegularShopProductSize::Big: return *BigSlot;
	}
	throw ArgumentOutOfRangeException(Format("The shop has no slot of size {0}.", static_cast<int>(size)), "size");
}

void ShopCategoryView::HideEmptyColumns()
{
	bool isEmpty = true;
	for (const Ref<SceneObject>& column : {RootForLeftOffers, RootForCenterOffers, RootForRightOffers})
	{
		column->SetActive(column->ChildCount() > 0);
		isEmpty &= column->ChildCount() == 0;
	}
	// ShopPopupView adds no button for a category that is switched off here.
	Object().SetActive(!isEmpty);
}

} // namespace rooftop
