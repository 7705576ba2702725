/*
 * Puts badges, a button and a moving decoration under the Canvas of the fixture's running scene
 * and reads back what a player would notice. Amounts go into the notification service that the run
 * resolves, and the badge subscribed to them changes its text and activity. The click and motion
 * tests work on the components directly, without that service.
 */
#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationViews.h"
#include "ui/effects/EndlessTweens.h"
#include "ui/effects/PlayClickSoundOnButtonClick.h"

using namespace rooftop;

namespace {

struct BadgeViewsTest : PopupFixture
{
	template<class Part>
	Part& Add(std::string name, SceneObject& parent)
	{
		// The rectangle goes on before the part, so a part that needs its geometry finds it there.
		SceneObject& object = Scenes::Current().Create(std::move(name), &parent);
		object.Add<Rectangle>();
		return object.Add<Part>();
	}

	IVisualNotificationsService& Board = Run.Services().Resolve<IVisualNotificationsService>();
	SceneObject& Hud = *Scenes::Current().FindObject("Canvas");
};

struct Clicks final : IClickSound
{
	void PlayClickSound() override { ++Count; }
	int Count = 0;
};

} // namespace

TEST_F(BadgeViewsTest, ABadgeShowsTheSumOfItsKeysAndHidesWithoutAny)
{
	auto& hero = Add<VisualNotificationUnitUpgradesView>("Badge", Hud);
	hero.CountLabel = Add<Label>("Count", hero.Object());
	hero.InfoIcon = Add<Image>("Info", hero.Object());
	hero.SetUnit(Board, CharacterId::Varu);
	EXPECT_FALSE(hero.Object().IsActive());
	Board.SetAmount("Varu_skills", 1);
	// Both keys start with the hero's name, so the badge adds them: 1 + 2 = 3.
	Board.SetAmount("Varu_skins", 2);
	EXPECT_TRUE(hero.Object().IsActive());
	EXPECT_EQ(hero.CountLabel->Text, "3");
	EXPECT_FALSE(hero.InfoIcon->Object().IsActive());

	hero.Style = VisualNotificationStyle::Info;
	// The same view is bound again without being rebuilt. It must drop the first hero's keys, or
	// the 5 set below would bring it back.
	hero.SetUnit(Board, CharacterId::Korvex);
	EXPECT_FALSE(hero.Object().IsActive());
	Board.SetAmount("Varu_skills", 5);
	EXPECT_FALSE(hero.Object().IsActive()) << "it is another hero's now";
	Board.SetAmount("Korvex", 1);
	EXPECT_TRUE(hero.InfoIcon->Object().IsActiveInHierarchy());
}

TEST_F(BadgeViewsTest, AButtonIsHeardEachTimeThatItAnswers)
{
	Clicks clicks;
	auto& button = Add<Button>("Button", Hud);
	button.Object().Add<PlayClickSoundOnButtonClick>().Construct(All<IClickSound>(clicks));
	button.AddListener([] {});
	button.Click();
	// The sound must not hang on the ordinary listeners, since the second click is still counted.
	// The third finds the button not interactable, so the sum is 1 + 1 + 0.
	button.RemoveAllListeners(); // as a view does that lets its view model go
	button.Click();
	button.IsInteractable = false;
	button.Click();
	EXPECT_EQ(clicks.Count, 2);
}

TEST_F(BadgeViewsTest, DecorationMovesOnlyWhileItIsSeenAndReturnsToItsPlace)
{
	auto& arrow = Add<MoveView>("Arrow", Hud);
	arrow.Object().SetActive(false);
	arrow.Config = {.DurationToEndPosition = 0.5f, .DurationToStartPosition = 0.5f, .EndPosition = {100, 0, 0}};
	const Vector3 start = arrow.Object().LocalPosition();
	// With game time stopped, the arrow can move only if its motion runs on unscaled time.
	FrameLoop::Current().Time().SetTimeScale(0);
	arrow.Object().SetActive(true);
	Run.Frames(20);
	EXPECT_GT(arrow.Object().LocalPosition().x, start.x + 10);
	arrow.Object().SetActive(false);
	Run.Frames(5);
	EXPECT_EQ(arrow.Object().LocalPosition(), start);
}
