/*
 * Tests a row of marks with a label, driven by two different view models: deliveries, which stay
 * visible, and hits, which fade out after a pause. The hits fixture adds its view to the counter
 * of the delivery popup, so both work on the same marks and panel. Values arrive as a maximum, an
 * index and, for hits, a multiplier; time then moves in frames of 0.05 seconds.
 */
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Lifecycle.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/messages/HitsDamageView.h"
#include "ui/battle/messages/StepCounter.h"
#include "ui/battle/missions/DeliveryProgressView.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

// Both counters over the marks of the deliveries, of which there are eight.
struct CountersTest : PopupFixture
{
	CountersTest() { Run.Frames(1); }

	void Wait(float seconds) { Run.Frames(static_cast<int>(std::lround(seconds * 20)), 0.05f); }

	// From the first on: lit, dark or off.
	static std::string Marks(const StepCounter& counter)
	{
		std::string marks;
		// The first mark is the last item, so the index runs down; with no items the result is
		// empty. A light must be over 0.9 to count as lit, so one still fading in reads as dark.
		// Two of five deliveries give two stars, three dots and three blanks.
		for (int i = counter.Items.Count(); i-- > 0;)
		{
			const SceneObject& item = counter.Items[i]->Object();
			const bool isLit = CanvasGroup::OpacityOf(*item.FindChild("Light")) > 0.9f;
			marks += !item.IsActive() ? ' ' : isLit ? '*' : '.';
		}
		return marks;
	}

	std::shared_ptr<DeliveryProgressViewModel> Deliveries = Make<DeliveryProgressViewModel>();
	StepCounter& Counter = *Find<DeliveryProgressView>().Counter;
};

struct HitsTest : CountersTest
{
	HitsTest()
	{
		// The view gets its counter and times before it is created and bound, as both steps may
		// already use them.
		View.Counter = Counter;
		View.AutoHideTime = 1;
		View.HideAnimationDuration = 0.3f;
		Lifecycle::Current().Create(Counter.Object());
		View.Bind(Hits);
		Deliveries->TryShow.Execute();
	}

	// As a strike tells it that jumps to the next enemy.
	void Hit(int index, int count, float multiplier)
	{
		// Told even when nothing differs, because two hits in a row can carry the same maximum or
		// multiplier.
		Hits->CanShow.SetAndTell(true);
		Hits->MaxItemsCount.SetAndTell(count);
		Hits->CurrentItemIndex.SetAndTell(index);
		Hits->DamageMultiplier.SetAndTell(multiplier);
	}

	std::shared_ptr<HitsDamageViewModel> Hits = std::make_shared<HitsDamageViewModel>();
	HitsDamageView& View = Counter.Object().Add<HitsDamageView>();
};

} // namespace

TEST_F(CountersTest, DeliveriesAreCountedOneByOne)
{
	Deliveries->TryShow.Execute();
	Deliveries->MaxItemsCount.Set(5);
	Deliveries->CurrentItemIndex.Set(1);
	EXPECT_EQ(Counter.Panel->Opacity, 0) << "it may not show yet";

	Deliveries->CanShow.Set(true);
	// The same numbers as before, so a plain Set would tell nobody and the counter would stay
	// without them.
	Deliveries->MaxItemsCount.SetAndTell(5);
	Deliveries->CurrentItemIndex.SetAndTell(1);
	Wait(0.35f);
	EXPECT_GT(Counter.Label->Object().LocalScale().x, 1);
	// Comes while the label is still enlarged by the first delivery. The overlapping pulses must
	// still end at a scale of exactly one.
	Deliveries->CurrentItemIndex.Set(2);
	Wait(1);
	EXPECT_EQ(Marks(Counter), "**...   ");
	EXPECT_EQ(Counter.Label->Text, "2/5");
	EXPECT_EQ(Counter.Label->Object().LocalScale(), Vector3::One);

	// Past the maximum and cleared at once, so whatever it set going must not light marks of the
	// next round.
	Deliveries->CurrentItemIndex.Set(9);
	Deliveries->Clear.Execute();
	EXPECT_EQ(Counter.Panel->Opacity, 0);
	Deliveries->MaxItemsCount.Set(8);
	Deliveries->CurrentItemIndex.Set(0);
	EXPECT_EQ(Counter.Panel->Opacity, 1);
	EXPECT_EQ(Marks(Counter), "........");
}

TEST_F(HitsTest, EachHitLightsAMarkAndAllVanishByThemselves)
{
	Hit(0, 3, 1.25f);
	EXPECT_EQ(Counter.Label->Text, "x1.0");
	Wait(0.8f);
	// The multiplier climbs from 1.0 and is cut, not rounded: 1.25 reads x1.2, and 1.99 reads
	// x1.9.
	EXPECT_EQ(Counter.Label->Text, "x1.2");
	Hit(1, 3, 1.99f);
	// 1.7 seconds after the first hit the panel is still full, so the pause of 1 second starts
	// again with the second hit. Another 0.25 brings it to 1.15, inside the fade of 0.3.
	Wait(0.9f);
	EXPECT_EQ(Counter.Label->Text, "x1.9");
	EXPECT_EQ(Marks(Counter), "**.     ");
	EXPECT_EQ(Counter.Panel->Opacity, 1);
	Wait(0.25f);
	EXPECT_LT(Counter.Panel->Opacity, 1);
	Wait(1);
	EXPECT_EQ(Counter.Panel->Opacity, 0);

	Hit(0, 4, 3);
	Wait(0.6f);
	EXPECT_EQ(Marks(Counter), "*...    ");
	EXPECT_EQ(Counter.Label->Text, "x3.0");
}

TEST_F(HitsTest, AFadeThatHasBegunGoesOnThroughANewHit)
{
	Hit(0, 3, 1);
	// The pause is over after 1 second, so the new hit lands in the fade. It brings the opacity
	// back to 1 but doesn't stop the fade, which ends within the next 0.4 seconds.
	Wait(1.1f);
	Hit(1, 3, 1);
	EXPECT_EQ(Counter.Panel->Opacity, 1);
	Wait(0.4f);
	EXPECT_EQ(Counter.Panel->Opacity, 0);

	Deliveries->Hide.Execute();
	// A hit told while the popup is hidden sets the number of marks but lights none, and showing
	// the popup again doesn't make the panel appear.
	Hit(0, 3, 1);
	Deliveries->TryShow.Execute();
	EXPECT_EQ(Counter.Panel->Opacity, 0);
	EXPECT_EQ(Marks(Counter), "...     ");
}
