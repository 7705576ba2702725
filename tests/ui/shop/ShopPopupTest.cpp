/*
 * Builds a shop of three categories in its model and checks the buttons, scrolling, cards and
 * purchases of the popup that shows it. The model is filled before TryShow, which turns the
 * categories into slots and buttons; values held in properties reach the slots at once afterwards.
 * Clicks on the cards come back as offer ids in Told, and Logged shows whether the shop
 * complained. Tests pick categories, products and slots by index, so the order in which Fill adds
 * them matters.
 */
#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/ScrollView.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/shop/ShopCategoryButton.h"
#include "ui/shop/ShopPopupView.h"
#include "ui/shop/ShopSlots.h"
#include "ui/widgets/ProcessingButtonView.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct ShopPopupTest : PopupFixture
{
	ShopPopupTest()
	{
		Run.Start();
		Run.Frames(1);
		// Made but not shown, so that a test can fill or alter it first.
		Window = Make<ShopPopupViewModel>();
	}

	ShopCategoryViewModel& AddCategory(const char* name)
	{
		// The name serves as the category's id and, after "Shop/", as the key of its title. The
		// reference returned is good as long as the category stays in the list.
		auto category = std::make_shared<ShopCategoryViewModel>();
		category->CategoryName = ShopCategoryName(name);
		category->LocalizedCategoryNameKey = LocalizationId(std::string("Shop/") + name);
		Window->Categories.Add(category);
		return *category;
	}

	template<class Product>
	Product& AddProduct(ShopCategoryViewModel& category, const char* offer, OrderingInShopCategory column)
	{
		// `offer` gives both the id and the label's key, so "CashBag" is labelled by
		// "Offer/CashBag". TryBuy is listened to from the start; type, size and description are
		// left to the caller.
		auto product = std::make_shared<Product>();
		product->OfferId = OfferId(offer);
		product->OrderingInShopCategory = column;
		product->LocalizedLabelKey = LocalizationId(std::string("Offer/") + offer);
		product->LocalizedPriceKey = LocalizationId("Shop/Price");
		product->Cost.Set("1 299,99 R$");
		Listening.push_back(product->TryBuy.Subscribe([this](const OfferId& id) { Told.emplace_back(id.View()); }));
		category.Products.Add(product);
		return *product;
	}

	// As the content has it.
	void Fill()
	{
		using enum OrderingInShopCategory;
		// One pack, an empty category and five cash products make 6 slots but 2 buttons. The empty
		// category still takes index 1, so Currency is Categories[2].
		ShopCategoryViewModel& first = AddCategory("Recommendations");
		PremiumShopProductViewModel& pack = AddProduct<PremiumShopProductViewModel>(first, "StarterPack", Left);
		pack.Preview = Assets::Current().Get<SceneObject>("StarterPackPreview");
		pack.DescriptionKeysAnchor = TextAnchor::LowerRight;
		for (const char* line : {"Offer/StarterPack/Skin", "Offer/Cash/Amount"})
			pack.OfferDescriptions.push_back(
				{.LabelKey = LocalizationId(line), .BackgroundSize = {320, 64}, .IconSize = {56, 56}, .Amount = 4500});
		AddCategory("SpecialOffer"); // has nothing to offer today
		ShopCategoryViewModel& cash = AddCategory("Currency");
		// Keeps its default Type, while the other cash products are set to InApp. It is the one
		// that tests get through AdsButton.
		AddProduct<RegularShopProductViewModel>(cash, "CashForAd", Left);
		RegularShopProductViewModel& small = AddProduct<RegularShopProductViewModel>(cash, "CashSmall", Left);
		small.Type = ShopProductType::InApp;
		small.LocalizedOfferDescriptionKey = LocalizationId("Offer/Cash/Amount");
		small.ResourceAmount = 5000;
		for (const char* tall : {"CashMedium", "CashLarge"})
		{
			auto& product = AddProduct<RegularShopProductViewModel>(cash, tall, Center);
			product.Type = ShopProductType::InApp;
			product.Size = RegularShopProductSize::Tall;
		}
		auto& big = AddProduct<RegularShopProductViewModel>(cash, "CashBag", Right);
		big.Type = ShopProductType::InApp;
		big.Size = RegularShopProductSize::Big;
	}

	template<class Slot>
	std::vector<Slot*> Slots()
	{
		// Gathers by type, so asking for AbstractShopSlot finds premium and regular slots
		// together. They are gone once the popup is hidden and a frame has passed, so fetch them
		// again after each showing.
		return Find<ShopPopupView>().Object().FindAllInChildren<Slot>();
	}

	// The categories whose buttons are there, the lit one in brackets.
	std::string Buttons()
	{
		// Goes by the text on the button and not by the category's name: Recommendations reads
		// "Recommended". With the first one lit the result is "[Recommended](Cash)".
		std::string names;
		for (const ShopCategoryButton* button : Find<ShopPopupView>().RootForButtons->FindAllInChildren<ShopCategoryButton>())
		{
			const std::string& name = button->Label->Object().Find<Label>()->Text;
			names += button->BackHighlight->Object().IsActive() ? "[" + name + "]" : "(" + name + ")";
		}
		return names;
	}

	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	std::shared_ptr<ShopPopupViewModel> Window;
	std::vector<std::string> Told;
};

} // namespace

TEST_F(ShopPopupTest, ButtonsLeadToTheCategoriesThatHaveProducts)
{
	Fill();
	// A choice made before the shop is open must log nothing. It is repeated after TryShow, when
	// there is something to scroll.
	Window->SelectCategory.Execute(ShopCategoryName("Currency"));
	Window->TryShow.Execute();
	Window->SelectCategory.Execute(ShopCategoryName("Currency"));
	Run.Frames(60);
	EXPECT_EQ(Buttons(), "(Recommended)[Cash]");
	ShopPopupView& view = Find<ShopPopupView>();
	// Moving on to later categories shifts the content to the left, so x turns negative; 0 is the
	// start.
	EXPECT_LT(view.Scroll->Position().x, -500);
	view.Scroll->SetPosition({});
	Run.Frames(2);
	EXPECT_EQ(Buttons(), "[Recommended](Cash)") << "they follow the player's finger";
	// Index 1 is Currency here, as the empty category has no button.
	view.RootForButtons->FindAllInChildren<ShopCategoryButton>()[1]->Button->Click();
	Run.Frames(60);
	EXPECT_EQ(Buttons(), "(Recommended)[Cash]");
	EXPECT_THAT(Logged, IsEmpty());

	// It opens anew from the start, with what there is then.
	for (int i = 0; i < 2; ++i)
	{
		// Hide has to remove the slots, or the next opening would add 6 more to them. The position
		// is 0 again although the shop was left at Cash.
		Window->Hide.Execute();
		Run.Frames(1);
		EXPECT_THAT(Slots<AbstractShopSlot>(), IsEmpty());
		Window->TryShow.Execute();
		Run.Frames(10);
		EXPECT_EQ(Slots<AbstractShopSlot>().size(), 6u);
		EXPECT_EQ(view.Scroll->Position().x, 0);
	}
	// This category is in the model but has no products, so it isn't shown and choosing it logs
	// exactly one line.
	Window->SelectCategory.Execute(ShopCategoryName("SpecialOffer"));
	Run.Frames(10);
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_THAT(Logged[0].Message, testing::HasSubstr("The shop shows no category SpecialOffer."));
}

TEST_F(ShopPopupTest, EachCardSellsItsProduct)
{
	Fill();
	Window->Categories[0]->Products[0]->Cost.Set(""); // the store hasn't told it yet
	Window->TryShow.Execute();
	Run.Frames(5);
	EXPECT_EQ(Slots<PremiumShopSlot>()[0]->PriceLabel->Object().Find<Label>()->Text, "");
	// Six slots are clicked, yet only five ids come of it: the BuyButton of CashForAd tells
	// nothing. Its id comes last, from AdsButton.
	for (AbstractShopSlot* slot : Slots<AbstractShopSlot>())
		slot->BuyButton->Click();
	Slots<RegularShopSlot>()[0]->AdsButton->Click();
	EXPECT_THAT(Told, ElementsAre("StarterPack", "CashSmall", "CashMedium", "CashLarge", "CashBag", "CashForAd"));

	auto& product = *Window->Categories[0]->Products[0];
	const PremiumShopSlot& slot = *Slots<PremiumShopSlot>()[0];
	// While the purchase runs the price is faded out, but its label must still take a cost that
	// arrives in the meantime.
	product.IsPurchaseProcessing.Set(true);
	EXPECT_TRUE(slot.ProcessingIndicator->IsActive());
	EXPECT_EQ(slot.PriceCanvasGroups[0]->Opacity, 0);
	product.Cost.Set("5 €");
	EXPECT_EQ(slot.PriceLabel->Object().Find<Label>()->Text, "5 €");
	EXPECT_EQ(slot.DescriptionRoot->ChildCount(), 2);
	EXPECT_EQ(slot.PreviewRoot->ChildCount(), 1);
}

TEST_F(ShopPopupTest, WhatAnAdGaveComesBackLater)
{
	Fill();
	// The cast to a reference throws std::bad_cast if Fill ever puts another kind of product in
	// this place.
	auto& chest = dynamic_cast<RegularShopProductViewModel&>(*Window->Categories[2]->Products[0]);
	Window->TryShow.Execute();
	Run.Frames(5);
	const RegularShopSlot& slot = *Slots<RegularShopSlot>()[0];
	for (bool isCollected : {true, false, true})
	{
		// IsCollected is a plain field, so UpdateTimerWrapper has to be executed before the slot
		// looks at it. The values true, false, true try the change in both directions. AdsTimer is
		// a property and needs no such command, as the last lines show.
		chest.IsCollected = isCollected;
		chest.AdsTimer.Set("12:30");
		chest.UpdateTimerWrapper.Execute();
		EXPECT_EQ(slot.AdsCollected->IsActive(), isCollected);
		EXPECT_EQ(slot.AdsNotCollected->IsActive(), !isCollected);
		EXPECT_EQ(slot.Label->Object().IsActive(), !isCollected);
	}
	chest.AdsTimer.Set("12:29");
	EXPECT_EQ(slot.AdsTimer->Text, "12:29");
}

TEST_F(ShopPopupTest, LooksRightOnEveryPhoneInEveryLanguage)
{
	Fill();
	Window->Cash.Set(1234567);
	Window->TryShow.Execute();
	Run.Frames(10);
	EXPECT_EQ(Find<ShopPopupView>().Cash->Text, "1234567");
	EXPECT_THAT(FindFaultsOfLook(Find<ShopPopupView>().Object()), IsEmpty());
	// Looks at the far end too, since the first check was made with the shop at its start.
	Window->SelectCategory.Execute(ShopCategoryName("Currency"));
	Run.Frames(60);
	EXPECT_THAT(FindFaultsOfLook(Find<ShopPopupView>().Object()), IsEmpty());
}
