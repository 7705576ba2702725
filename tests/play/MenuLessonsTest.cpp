#include "app/testing/IDebugOptionsPanel.h"
#include "engine/canvas/Rectangle.h"
#include "game/flow/IPlayerFactory.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "tests/play/ProgressRun.h"
#include "ui/battle/TutorialPopupView.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/SettingsPopupViewModel.h"

using namespace rooftop;
using testing::IsEmpty;
using testing::StartsWith;

namespace {

struct MenuLessonsTest : GameRuns
{
	// The name of what the player is shown to touch.
	std::string PointedAt()
	{
		const auto* arrow = Scenes::Current().Find<TutorialArrowView>();
		const Rectangle* target = arrow ? arrow->FindTarget() : nullptr;
		EXPECT_EQ(target != nullptr, arrow && arrow->Arrow->IsActiveInHierarchy());
		return target ? target->Object().Name() : "";
	}

	ProgressRun Game{Folder};
};

} // namespace

TEST_F(MenuLessonsTest, AnArrowLeadsToTheFirstSkillAndStandsInNobodysWay)
{
	EXPECT_EQ(PointedAt(), "SkillsBtn");
	Game.Tap("SkillsBtn");
	EXPECT_EQ(PointedAt(), "Skills");
	Game.Tap("BackButton");
	EXPECT_EQ(PointedAt(), "SkillsBtn") << "he doesn't want to";
	Game.Get<IUINavigator>()->Show<SettingsPopupViewModel>(true);
	Game.Frames(60);
	EXPECT_EQ(PointedAt(), "");
	Game.Get<IUINavigator>()->Back();
	Game.Frames(60);

	Game.Tap("SkillsBtn");
	Game.Tap("Skills");
	EXPECT_THAT(PointedAt(), StartsWith("SkillCell"));
	const int cash = Game.Cash();
	Game.TapPicture("Icon_KorvexWebStrike");
	EXPECT_EQ(PointedAt(), "UnlockButton");
	Game.Tap("UnlockButton");
	Game.Frames(300);
	EXPECT_EQ(Game.Cash(), cash - 100);
	EXPECT_EQ(PointedAt(), "") << "he has learnt it";
	EXPECT_THAT(Game.Complaints(), IsEmpty());
}

TEST_F(MenuLessonsTest, ALessonOutlastsWhateverComesInBetween)
{
	struct Case { const char* What; std::function<void()> Comes; };
	const std::vector<Case> cases = {
		{"another hero", [this] { Game.Get<IPlayerFactory>()->SpawnPlayer(Game.Get<IHeroesSquadService>()->SelectedMember()); }},
		{"another mission", [this] { Game.Get<IDebugOptionsPanel>()->Use("SetLevel = 2; Set Level"); }},
		{"another scene", [this] { VisitScene(Game.Engine, "Street"); }},
	};
	for (const Case& is : cases)
	{
		SCOPED_TRACE(is.What);
		EXPECT_EQ(PointedAt(), "SkillsBtn");
		is.Comes();
		Game.Frames(60 * 10);
		EXPECT_THAT(Game.Complaints(), IsEmpty());
	}
}
