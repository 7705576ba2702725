/*
 * Declares the view of one shop category, which copies slot templates into its columns when it is
 * bound and destroys the copies when it is unbound.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/shop/ShopPopupViewModel.h"

namespace rooftop {

class LocalizedLabel;
class PremiumShopSlot;
class RegularShopSlot;

// Products in three columns. A category without products hides itself.
class ShopCategoryView : public View<ShopCategoryView, ShopCategoryViewModel>
{
public:
	Ref<LocalizedLabel> Label;
	// The four slots are templates: they are const and get copied, while the copies take the
	// products.
	std::shared_ptr<const PremiumShopSlot> PremiumSlot;
	std::shared_ptr<const RegularShopSlot> BigSlot;
	std::shared_ptr<const RegularShopSlot> TallSlot;
	std::shared_ptr<const RegularShopSlot> SmallSlot;
	Ref<SceneObject> RootForLeftOffers;
	Ref<SceneObject> RootForCenterOffers;
	Ref<SceneObject> RootForRightOffers;

	DESCRIBED(ShopCategoryView)

protected:
	void OnBind() override;
	void OnUnbind() override;

private:
	void AddSlot(const std::shared_ptr<AbstractShopProductViewModel>& product);
	SceneObject& FindColumn(OrderingInShopCategory ordering) const;
	const RegularShopSlot& FindTemplate(RegularShopProductSize size) const;
	void HideEmptyColumns();

	// The copies that AddSlot has made, kept so that OnUnbind can destroy them.
	std::vector<Ref<SceneObject>> _slots;
};

} // namespace rooftop
