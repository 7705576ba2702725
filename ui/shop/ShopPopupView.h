#pragma once

#include "engine/canvas/Label.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/shop/ShopCategoryView.h"

namespace rooftop {

class Rectangle;
class ScrollView;
class ShopCategoryButton;

// The categories stand side by side; buttons above them lead from one to another.
class ShopPopupView : public View<ShopPopupView, ShopPopupViewModel>
{
public:
	int CategoryChangeOffset = 60; // how near a category has to come before its button lights up
	std::shared_ptr<const ShopCategoryButton> CategoryButton;
	Ref<SceneObject> RootForButtons;
	ViewList<ShopCategoryView> Categories;
	Ref<Rectangle> EmptyRect; // room behind the last category, so that it can come to the left too
	Ref<ScrollView> Scroll;
	Ref<Label> Cash;
	Ref<Button> BackBtn;

	void SelectCategory(const ShopCategoryName& category);

	void Show(const CompleteAction& onComplete) override;
	void Hide(const CompleteAction& onComplete) override;

	void Update() override;
	void WhenDisabled() override;

	DESCRIBED(ShopPopupView)

protected:
	void OnBind() override;

private:
	// A category that is shown, once the layout has settled.
	struct Entry
	{
		ShopCategoryName Name;
		Ref<ShopCategoryButton> Button;
		Ref<ShopCategoryView> View;
		float Position = 0; // of the scrolled content
	};

	void AddButton(ShopCategoryView& category);
	void FindPositions();
	void GoTo(const Entry& entry);
	void Highlight(const Entry* shown);
	void FollowScroll(float position);

	static constexpr int FramesToSettle = 4;
	std::vector<Entry> _entries;
	int _framesLeft = 0;
	ShopCategoryName _wanted;
};

} // namespace rooftop
