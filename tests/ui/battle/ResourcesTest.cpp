/*
 * Sends icons from a source to a target and checks how the amount is split, when each share is
 * reported and when the flight completes. Fly gives the layer two callbacks, which fill Shares and
 * Completed; the tests let frames pass and compare these lists with the icons found under the
 * view. The last test covers the counter itself and its way to the shop.
 */
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/frame/FrameLoop.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/cash/MoveResourcePopupView.h"
#include "ui/battle/cash/ResourceParticle.h"
#include "ui/battle/cash/ResourceParticleAnimationController.h"
#include "ui/battle/cash/ResourcesPopupView.h"

#include <numeric>

// The counter of cash and toxin, and the icons that fly to it.

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct FlyingResourcesTest : PopupFixture
{
	void Wait(float seconds) { Run.Frames(static_cast<int>(std::lround(seconds * 20)), 0.05f); }

	// The first callback takes an icon's share on arrival, the second notes the end of the flight
	// under its name, which tells overlapping flights apart.
	void Fly(int amount, const std::string& name = "all")
	{
		Layer->MoveResources.Execute({SpriteAssetId("Icon_Cash"), Source, Target, amount}, [this](int share) { Shares.push_back(share); },
			[this, name] { Completed.push_back(name); });
	}

	// Icons that have landed stay as inactive children of the view, so the active flag separates
	// those in the air from those waiting for reuse.
	std::vector<ResourceParticle*> Icons(bool areFlying) const
	{
		std::vector<ResourceParticle*> icons;
		for (SceneObject& child : View.Object().Children())
			if (child.IsActive() == areFlying)
				icons.push_back(child.Find<ResourceParticle>());
		return icons;
	}

	static SceneObject& MakePoint(const Vector3& position)
	{
		SceneObject& point = Scenes::Current().Create("Point");
		point.SetPosition(position);
		return point;
	}

	// Members are initialized in the order of their declaration: the view model has to be made
	// before its view is looked up.
	std::shared_ptr<MoveResourcePopupViewModel> Layer = Make<MoveResourcePopupViewModel>();
	MoveResourcePopupView& View = Find<MoveResourcePopupView>();
	Ref<SceneObject> Source = MakePoint({300, 200, 0});
	Ref<SceneObject> Target = MakePoint({900, 600, 0});
	std::vector<int> Shares;
	std::vector<std::string> Completed;
};

} // namespace

TEST_F(FlyingResourcesTest, EachIconBringsItsShare)
{
	struct Case
	{
		int Amount;
		float Icons; // for which the curve asks
		std::vector<int> Shares;
	};
	// 7 over three icons gives 3, 2, 2, the remainder going out one by one. There are no more
	// icons than units, so 3 with ten asked for gives three ones. A count of 1.9 is cut to one
	// icon, and 0.9 still delivers the whole 5 in one share.
	for (const Case& flight : {Case{7, 3, {3, 2, 2}}, {3, 10, {1, 1, 1}}, {5, 1.9f, {5}}, {5, 0.9f, {5}}, {0, 3, {0}}})
	{
		SCOPED_TRACE(flight.Amount);
		Shares.clear();
		Completed.clear();
		View.ParticlesCountCurve = {{0, flight.Icons}};
		Fly(flight.Amount);
		EXPECT_TRUE(Layer->IsResourceMoving);
		Wait(3);
		// The order of arrival doesn't matter here, only the split.
		std::ranges::sort(Shares, std::greater());
		EXPECT_EQ(Shares, flight.Shares);
		EXPECT_THAT(Completed, ElementsAre("all"));
		EXPECT_FALSE(Layer->IsResourceMoving);
		EXPECT_THAT(Icons(true), IsEmpty());
	}
	// No flight above needed more than three icons at once, so five flights must leave three
	// objects behind, not more.
	EXPECT_EQ(Icons(false).size(), 3) << "they serve again";
}

TEST_F(FlyingResourcesTest, WithoutIconsTheAmountArrivesAtOnce)
{
	// The share is reported within the call itself, while the completion follows about a second
	// later.
	Fly(0);
	EXPECT_THAT(Shares, ElementsAre(0));
	Wait(0.9f);
	EXPECT_THAT(Completed, IsEmpty());
	Wait(0.2f);
	EXPECT_THAT(Completed, ElementsAre("all"));
}

TEST_F(FlyingResourcesTest, IconsSpreadAndFollowTheirTargetThroughAPause)
{
	auto& animator = *View.ParticlesAnimator;
	animator.Stage1Duration = animator.Stage2Duration = {0.5f, 0.5f};
	animator.Stage2Scale = {1, 0.5f};
	View.SplashEffectRadius = {50, 50};
	View.ParticlesCountCurve = {{0, 4}};
	// With the time scale at 0 the flight must run on unscaled time.
	FrameLoop::Current().Time().SetTimeScale(0);
	Fly(4);
	std::vector<ResourceParticle*> icons = Icons(true);
	ASSERT_EQ(icons.size(), 4);
	EXPECT_EQ(icons[0]->Object().Position(), Source->Position());
	Wait(0.55f);
	// The four icons stand a quarter turn apart, each 100 from the source at (300, 200): right, up
	// in y, left, down in y.
	const Vector3 expected[] = {{400, 200, 0}, {300, 300, 0}, {200, 200, 0}, {300, 100, 0}};
	for (int i = 0; i < 4; ++i)
		EXPECT_LT((icons[i]->Object().Position() - expected[i]).Length(), 1) << i;

	// The target moves while the icons are on their way. Its old place lies about 854 from the new
	// one, so a distance below 300 shows that they follow it.
	Target->SetPosition({100, 900, 0});
	Wait(0.45f);
	EXPECT_LT((icons[0]->Object().Position() - Target->Position()).Length(), 300);
	EXPECT_NEAR(icons[0]->Object().LocalScale().x, 0.55f, 0.06f);
	EXPECT_THAT(Shares, IsEmpty());
	Wait(0.15f);
	EXPECT_THAT(Shares, ElementsAre(1, 1, 1, 1));
}

TEST_F(FlyingResourcesTest, IconsWithoutTargetStillArrive)
{
	Fly(20);
	Wait(0.6f);
	// The target vanishes in mid-flight; the shares must still add up to the whole amount, or
	// resources would be lost.
	Target->Destroy();
	Wait(3);
	EXPECT_EQ(std::accumulate(Shares.begin(), Shares.end(), 0), 20);
	EXPECT_THAT(Completed, ElementsAre("all"));
}

TEST_F(FlyingResourcesTest, FlightsThatOverlapEndTogether)
{
	Fly(10, "first");
	Wait(0.3f);
	Fly(10, "second");
	Wait(4);
	EXPECT_EQ(std::accumulate(Shares.begin(), Shares.end(), 0), 20);
	// Both amounts arrive in full, but the overlapping flights report a single completion between
	// them.
	EXPECT_EQ(Completed.size(), 1);
}

TEST_F(FlyingResourcesTest, TheCounterLeadsToTheShop)
{
	auto counter = Make<ResourcesPopupViewModel>();
	auto& view = Find<ResourcesPopupView>();
	int openings = 0;
	Listening.push_back(counter->OpenCashShop.Subscribe([&] { ++openings; }));
	counter->Show.Execute();
	counter->ResourceAmount.Set(1234567);
	counter->ResourceIcon.Set(SpriteAssetId("Icon_Cash"));
	EXPECT_EQ(view.ResourceLabel->Text, "1234567");
	EXPECT_EQ(view.ResourceIcon->Sprite, SpriteAssetId("Icon_Cash"));

	Run.Frames(1);
	Tap(*view.ShopButton);
	EXPECT_EQ(openings, 0) << "only cash can be bought";
	counter->IsAddVisible.Set(true);
	EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
	Tap(*view.ShopButton);
	EXPECT_EQ(openings, 1);
}
