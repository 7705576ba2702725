/*
 * Puts the reward windows on a running test screen, changes their models and checks the texts,
 * pictures and films that the views then show. The two progress windows are driven by the reward
 * type, which decides what their reward part displays; the unlock and cash windows go one after
 * another through the same closing and look checks. Models carry the data in, while views are
 * found by type once their window is shown, then read, tapped or clicked. Close merely tells that
 * the player wants out, so hiding a window is left to the test.
 */
#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/VideoClip.h"
#include "engine/canvas/VideoPlayer.h"
#include "engine/rendering/Material.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/ScreenFixture.h"
#include "ui/progress/DistrictProgressionCollectRewardView.h"
#include "ui/progress/DistrictProgressionLevelUpView.h"
#include "ui/progress/DistrictProgressionSkillRewardView.h"
#include "ui/progress/RewardLayout.h"
#include "ui/rewards/CharacterObtainedScreenView.h"
#include "ui/rewards/ClaimCashScreenView.h"
#include "ui/rewards/UnlockProgressionViews.h"
#include "ui/rewards/UnlockScreenViews.h"
#include "ui/widgets/Film.h"
#include "ui/widgets/SkinPicture.h"

// What the player sees of his rewards.

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Type = DistrictProgressionRewardViewType;

// Each call gives a new object, so tests can tell clips apart by comparing pointers even when
// their lengths are equal.
std::shared_ptr<const VideoClip> MakeClip(float length = 1)
{
	auto clip = std::make_shared<VideoClip>();
	clip->Length = length;
	return clip;
}

// Reads the text the player sees, not its term. The Label is looked up on the same object as the
// LocalizedLabel and has to be there.
std::string TextOf(const Ref<LocalizedLabel>& label) { return label->Object().Find<Label>()->Text; }

struct CollectRewardTest : PopupFixture
{
	CollectRewardTest()
	{
		Run.Start();
		Run.Frames(1);
		Window = Make<DistrictProgressionCollectRewardViewModel>();
		Window->TryShow.Execute();
	}

	std::shared_ptr<DistrictProgressionCollectRewardViewModel> Window;
};

struct LevelUpTest : ScreenFixture<DistrictProgressionLevelUpViewModel>
{
};

struct RewardWindowsTest : PopupFixture
{
	RewardWindowsTest()
	{
		Run.Start();
		Run.Frames(1);
	}

	// Goes through the screen provider and answers the model's TryShow with Show, handing `done`
	// on so that whoever asked learns of the end. The subscription has to stand before
	// screens.Show, or a request made in it would go unanswered. The lambda holds a bare pointer
	// and so doesn't keep the model alive.
	template<class Model>
	std::shared_ptr<Model> Open()
	{
		auto& screens = Run.Services().Resolve<IScreenProvider>();
		auto window = screens.GetModel<Model>();
		Listening.push_back(
			window->TryShow.Subscribe([model = window.get()](const CompleteAction& done) { model->Show.Execute(done); }));
		screens.Show<Model>({});
		return window;
	}

	// It can be closed, and has no faults.
	template<class View>
	void CheckWindow(typename View::Model& window, const Ref<Button>& button)
	{
		// The tap only tells Close and the window stays, which is why its look can still be
		// checked afterwards and why callers execute Hide themselves.
		Run.Frames(2);
		int closed = 0;
		// Declared after the count it captures by reference, so it ends before the count does.
		Subscription close = window.Close.Subscribe([&] { ++closed; });
		Tap(*button);
		EXPECT_EQ(closed, 1) << RecordOf<View>::Info.Name;
		EXPECT_THAT(FindFaultsOfLook(Find<View>().Object()), IsEmpty());
	}
};

} // namespace

TEST_F(CollectRewardTest, ShowsOneRewardAfterAnother)
{
	const auto& view = Find<DistrictProgressionCollectRewardView>();
	const RewardLayout& reward = *view.Reward;
	Window->Type.SetAndTell(Type::Cash);
	Window->CashAmount.Set("250");
	EXPECT_EQ(TextOf(reward.TitleText), "250 cash");
	// The title has to follow the amount alone; the type isn't set again.
	Window->CashAmount.Set("300");
	EXPECT_EQ(TextOf(reward.TitleText), "300 cash");
	EXPECT_FALSE(view.EquipButton->Object().IsActive());

	// The description arrives while cash is still shown, the title only after the switch to
	// Gadget. Both must be right in the end, so the view may not depend on the order in which its
	// model is filled.
	Window->SkillDescription.SetAndTell(LocalizationId("Skill/VaruSlam/Description"));
	Window->Type.Set(Type::Gadget);
	Window->TitleText.SetAndTell(LocalizationId("Gadget/WebShot"));
	EXPECT_EQ(TextOf(reward.TitleText), "Web shot");
	EXPECT_EQ(TextOf(view.EquipButtonTitle), "Equip");
	EXPECT_TRUE(view.SkillDescription->Object().IsActiveInHierarchy());

	Window->Type.Set(Type::Skin);
	Window->SkinImage.Set(SpriteAssetId("Icon_VaruStoneReward"));
	EXPECT_TRUE(view.EquipButton->Object().IsActiveInHierarchy());
	EXPECT_FALSE(reward.IconImage->Object().IsActive());
	// A skin is shown by SkinPicture instead of the icon. The comparison allows for rounding,
	// since 256 / 3 is 85.333... and has no exact float.
	EXPECT_FLOAT_EQ(reward.SkinPicture->AspectFitter->AspectRatio, 0.5f);
	EXPECT_FLOAT_EQ(reward.SkinPicture->Image->Object().LocalPosition().x, 256 / 3.0f);
	// The types tried in these tests run from 0 to 4, so 7 stands for no reward. It must be
	// refused during the call to Set and not in some later frame.
	EXPECT_THROW(Window->Type.Set(static_cast<Type>(7)), ArgumentOutOfRangeException);
}

TEST_F(CollectRewardTest, FilmsOfAHeroFollowEachOther)
{
	const auto a = MakeClip(), b = MakeClip(), c = MakeClip();
	for (const auto& clip : {a, b, c})
		Window->HeroVideoClips.Add(clip);
	Window->Type.Set(Type::Character);
	const VideoPlayer& player = *Find<DistrictProgressionCollectRewardView>().Reward->VideoPlayer->VideoPlayer;
	std::string played;
	for (int i = 0; i < 5; ++i)
	{
		played += player.Clip == a ? 'A' : player.Clip == b ? 'B' : 'C';
		EXPECT_TRUE(player.IsPlaying());
		// Runs frames until the player moves on to another clip. In the fifth round i < 4 is
		// false, so the last clip is noted but not waited out.
		for (auto clip = player.Clip; player.Clip == clip && i < 4;)
			Run.Frames(1);
	}
	// The clips were added as A, B, C, yet the last one added plays first and the order wraps
	// round from there. Five letters take four changes.
	EXPECT_EQ(played, "CABCA");
	EXPECT_FALSE(Find<DistrictProgressionCollectRewardView>().Reward->VideoPlayer->Preview->Object().IsActive());
}

TEST_F(CollectRewardTest, LooksRightOnEveryPhoneInEveryLanguage)
{
	// Enabled so that the look is judged with the exit button in its place.
	Window->IsExitButtonEnabled.Set(true);
	for (int type = 0; type < 5; ++type)
	{
		Window->Type.SetAndTell(static_cast<Type>(type));
		Window->TitleText.Set(LongestText("Skill/*"));
		Window->SkillDescription.Set(LongestText("Skill/*/Description"));
		EXPECT_THAT(FindFaultsOfLook(Find<DistrictProgressionCollectRewardView>().Object()), IsEmpty()) << type;
	}
}

TEST_F(LevelUpTest, ARandomSkillRotatesThroughAllThatMayCome)
{
	Open();
	const DistrictProgressionLevelUpView& view = Find<DistrictProgressionLevelUpView>();
	ASSERT_EQ(Window->SkillSlots.Count(), 3);
	const char* skills[] = {"Skill/VaruSlam", "Skill/VaruCrashLanding"};
	for (int i = 0; i < 2; ++i)
		Window->SkillSlots[i]->SetData(SpriteAssetId("Icon"), MakeClip(), LocalizationId(skills[i]));
	// The third slot still counts but is switched off, and the rotation has to pass it over: only
	// two names turn up in `shown`.
	Window->SkillSlots[2]->Object().SetActive(false);
	Window->Type.SetAndTell(Type::Skill);
	std::string shown;
	for (int i = 0; i < 4; ++i)
	{
		shown += TextOf(view.Reward->TitleText) + ";";
		// 21 frames of 0.1 make 2.1 seconds, and each such wait must bring the next title.
		// Whatever a wait has over one turn adds up from round to round, so keep that in mind when
		// adding rounds.
		Run.Frames(21, 0.1f);
	}
	EXPECT_EQ(shown, "Slam;Crash landing;Slam;Crash landing;");
	// By the pattern above the fourth wait ends at Slam again, so "Crash landing" has to come from
	// this click on the second slot.
	Window->SkillSlots[1]->Button->Click();
	EXPECT_EQ(TextOf(view.Reward->TitleText), "Crash landing");
	EXPECT_TRUE(view.Background->IsActive());

	Window->Type.Set(Type::Skin);
	EXPECT_FALSE(view.Background->IsActive());
	Window->TitleText.Set(LocalizationId("Skin/VaruStone"));
	// Five seconds are more than two of the waits above. A rotation that outlived the Skill type
	// would have overwritten this title by now.
	Run.Frames(50, 0.1f);
	EXPECT_EQ(TextOf(view.Reward->TitleText), "Mason's suit") << "nothing turns any more";
}

TEST_F(LevelUpTest, LooksRightOnEveryPhoneInEveryLanguage)
{
	Open();
	Window->LevelUpKey.Set(LocalizationId("Progress/LevelUp"));
	Window->LevelText.Set("12");
	for (int type = 0; type < 5; ++type)
	{
		Window->Type.SetAndTell(static_cast<Type>(type));
		Window->TitleText.Set(LongestText("Skill/*"));
		EXPECT_THAT(FindFaultsOfLook(Find<DistrictProgressionLevelUpView>().Object()), IsEmpty()) << type;
	}
}

TEST_F(RewardWindowsTest, NewThingsAreAnnounced)
{
	// Each window is hidden before the next one opens, so that every tap and look meets one window
	// alone.
	auto skill = Open<UnlockSkillScreenViewModel>();
	skill->SkillName.Set(LongestText("Skill/*"));
	skill->SkillClip.Set(MakeClip());
	const auto& skillView = Find<UnlockSkillScreenView>();
	Run.Frames(5);
	EXPECT_TRUE(skillView.VideoPlayer->VideoPlayer->IsPlaying());
	CheckWindow<UnlockSkillScreenView>(*skill, skillView.Button);
	skill->Hide.Execute();

	auto feature = Open<UnlockFeatureScreenViewModel>();
	feature->LocalizedHeaderTextKey.Set(LocalizationId("Feature/Heroes"));
	feature->LocalizedBodyTextKey.Set(LocalizationId("Feature/Progression/Description"));
	feature->LocalizedBottomTextKey.Set(LocalizationId("Feature/Continue"));
	CheckWindow<UnlockFeatureScreenView>(*feature, Find<UnlockFeatureScreenView>().Button);
	feature->Hide.Execute();

	auto gadget = Open<UnlockGadgetScreenViewModel>();
	gadget->GadgetName.Set(LongestText("Gadget/*"));
	gadget->DescriptionKey.Set(LongestText("Skill/*/Description"));
	CheckWindow<UnlockGadgetScreenView>(*gadget, Find<UnlockGadgetScreenView>().Button);
	gadget->Hide.Execute();

	auto skin = Open<UnlockSkinScreenViewModel>();
	const auto& skinView = Find<UnlockSkinScreenView>();
	EXPECT_FALSE(skinView.DescriptionWrapper->IsActive());
	for (int count : {3, 5})
	{
		// DescriptionCount is a plain field that notifies nobody, so it must be set before the
		// key. SetAndTell makes the view read it again even in the second round, where the key is
		// the same as before: 3 gives "3 cash", then 5 gives "5 cash".
		skin->DescriptionCount = count;
		skin->DescriptionKey.SetAndTell(LocalizationId("Offer/Cash/Amount"));
		EXPECT_EQ(TextOf(skinView.Description), std::to_string(count) + " cash");
	}
	CheckWindow<UnlockSkinScreenView>(*skin, skinView.Button);
	skin->Hide.Execute();

	auto cash = Open<ClaimCashScreenViewModel>();
	cash->CashIcon.Set(SpriteAssetId("Icon_Cash"));
	// An empty id must not wipe the picture: the icon set just before is still expected below.
	cash->CashIcon.Set({});
	cash->CashAmount.Set(1500);
	const auto& cashView = Find<ClaimCashScreenView>();
	EXPECT_EQ(cashView.CashAmount->Text, "1500");
	EXPECT_EQ(cashView.CashIcon->Sprite, SpriteAssetId("Icon_Cash"));
	CheckWindow<ClaimCashScreenView>(*cash, cashView.Button);
}

TEST_F(RewardWindowsTest, ANewHeroShowsHisFilmsIfHeHasAny)
{
	auto hero = Make<CharacterObtainedScreenViewModel>();
	hero->TitleText.Set(LocalizationId("Hero/Zovozizad"));
	hero->TryShow.Execute();
	const auto& view = Find<CharacterObtainedScreenView>();
	EXPECT_FALSE(view.VideoPlayerWrapper->IsActive());
	// Whether there are films is decided when the window is shown, so the clip is added while it
	// is hidden and the second TryShow brings out the wrapper. The view found earlier serves both
	// showings.
	hero->Hide.Execute();
	hero->HeroVideoClips.Add(MakeClip());
	hero->TryShow.Execute();
	EXPECT_TRUE(view.VideoPlayerWrapper->IsActive());
	EXPECT_EQ(view.VideoPlayer->VideoPlayer->Clip, hero->HeroVideoClips[0]);
	CheckWindow<CharacterObtainedScreenView>(*hero, view.NextButton);
}

TEST_F(RewardWindowsTest, ADistrictAppearsOutOfABlur)
{
	auto district = Make<UnlockChinatownProgressionViewModel>();
	// Shown twice, because the blur has to start at 1 again and not stay at 0, where the first
	// showing left it.
	for (int time = 0; time < 2; ++time)
	{
		district->TryShow.Execute();
		const auto& view = Find<UnlockChinatownProgressionView>();
		// Reads the material anew at each call, as the value goes from 1 to exactly 0 within the
		// 120 frames below.
		auto blend = [&] { return view.Background->OwnMaterial().Floats[ShaderProperty("_Blend")]; };
		EXPECT_EQ(blend(), 1);
		Run.Frames(120);
		EXPECT_EQ(blend(), 0);
		EXPECT_EQ(TextOf(view.LockText), "The district is open");
		CheckWindow<UnlockChinatownProgressionView>(*district, view.Button);
		district->Hide.Execute();
	}
	auto pass = Make<UnlockBattlePassViewModel>();
	pass->TryShow.Execute();
	CheckWindow<UnlockBattlePassView>(*pass, Find<UnlockBattlePassView>().Button);
	pass->Hide.Execute();
	auto business = Make<UnlockBusinessProgressionViewModel>();
	business->TryShow.Execute();
	CheckWindow<UnlockBusinessProgressionView>(*business, Find<UnlockBusinessProgressionView>().Button);
}
