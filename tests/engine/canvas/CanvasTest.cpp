#include "base/Context.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/ScrollView.h"
#include "engine/canvas/Slider.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Scenes.h"
#include "tests/Allocations.h"

using namespace rooftop;

namespace {

struct CanvasTest : testing::Test
{
	CanvasTest()
	{
		Screen::Current().Width = 1600;
		Screen::Current().Height = 900;
		Hud = &Add<Canvas>("Hud", nullptr, {});
		Hud->ReferenceHeight = 450;
		Frame();
	}

	template<class T>
	T& Add(std::string name, SceneObject* parent, Vector2 size, Vector2 position = {})
	{
		SceneObject& object = Scenes::Current().Create(std::move(name), parent);
		auto& rectangle = object.Add<Rectangle>();
		rectangle.SetSizeDelta(size);
		rectangle.SetPosition(position);
		return object.Add<T>();
	}

	template<class T>
	T& AddTouchable(std::string name, SceneObject* parent, Vector2 size, Vector2 position = {})
	{
		T& added = Add<T>(std::move(name), parent, size, position);
		added.Object().template Add<Image>();
		return added;
	}

	void Frame() { FrameLoop::Current().RunFrame(0.1f); }

	Context Fresh;
	Canvas* Hud;
};

} // namespace

TEST_F(CanvasTest, RectanglesFollowWhatIsAroundThem)
{
	Rectangle& panel = *Add<Image>("Panel", &Hud->Object(), {-100, -50}).Object().Find<Rectangle>();
	panel.SetAnchors({0, 0}, {1, 1});
	Rectangle& corner = *Add<Label>("Corner", &panel.Object(), {60, 20}, {-30, -10}).Object().Find<Rectangle>();
	corner.SetAnchors({1, 1}, {1, 1});
	corner.SetPosition({-30, -10});
	corner.Object().Find<Label>()->Text = "<color=#FF0000>12</color> cash";
	EXPECT_EQ(Hud->Print(), "Hud (0, 0) 800 x 450\n\tPanel (50, 25) 700 x 400\n\t\tCorner (690, 405) 60 x 20 \"12 cash\"\n");

	Screen::Current().Width = 1200;
	Frame();
	EXPECT_EQ(Hud->Print(), "Hud (0, 0) 600 x 450\n\tPanel (50, 25) 500 x 400\n\t\tCorner (490, 405) 60 x 20 \"12 cash\"\n");

	panel.SetWidth(200);
	EXPECT_EQ(panel.Size(), Vector2(200, 400));
	EXPECT_EQ(corner.Position(), Vector2(-30, -10)) << "it keeps its distance from the corner";
}

TEST_F(CanvasTest, ARectangleFitsIntoWhateverItMovesTo)
{
	SceneObject& narrow = Add<Image>("Narrow", &Hud->Object(), {200, 100}).Object();
	SceneObject& wide = Add<Image>("Wide", &Hud->Object(), {400, 100}).Object();
	Rectangle& whole = *Add<Image>("Whole", &narrow, {0, 0}).Object().Find<Rectangle>();
	whole.SetAnchors({0, 0}, {1, 1});
	Rectangle& corner = *Add<Image>("Corner", &whole.Object(), {20, 20}).Object().Find<Rectangle>();
	corner.SetAnchors({1, 1}, {1, 1});
	corner.SetPosition({-30, -30});
	whole.SetPosition({500, 0});

	whole.MoveInto(wide);
	EXPECT_EQ(whole.Size(), Vector2(400, 100));
	EXPECT_EQ(whole.Position(), Vector2(0, 0));
	EXPECT_EQ(corner.Position(), Vector2(-30, -30));
}

TEST_F(CanvasTest, ATouchReachesWhatIsDrawnLast)
{
	std::string clicked;
	auto& below = AddTouchable<Button>("Below", &Hud->Object(), {100, 100});
	auto& above = AddTouchable<Button>("Above", &Hud->Object(), {50, 50});
	below.AddListener([&] { clicked += "below "; });
	above.AddListener([&] { clicked += "above "; });
	Vector2 middle = {800, 450};
	EventSystem& events = EventSystem::Current();

	events.Tap(middle);
	events.Tap({middle.x + 80, middle.y});
	EXPECT_EQ(clicked, "above below ");

	auto& group = above.Object().Add<CanvasGroup>();
	group.IsInteractable = false;
	events.Tap(middle);
	EXPECT_EQ(clicked, "above below ") << "it stops the touch and doesn't answer";
	group.BlocksHits = false;
	events.Tap(middle);
	EXPECT_EQ(clicked, "above below below ");

	events.SetEnabled(false);
	events.Tap(middle);
	EXPECT_EQ(clicked, "above below below ");
}

TEST_F(CanvasTest, AFingerThatSlidesOffDoesntClick)
{
	std::vector<std::string> heard;
	auto& button = AddTouchable<Button>("Jump", &Hud->Object(), {100, 100});
	auto down = button.OnDown.Subscribe([&] { heard.push_back("down"); });
	auto exit = button.OnExit.Subscribe([&] { heard.push_back("exit"); });
	auto up = button.OnUp.Subscribe([&] { heard.push_back("up"); });
	auto click = button.OnClick.Subscribe([&] { heard.push_back("click"); });

	Input& input = Input::Current();
	input.Touch(1, {800, 450});
	Frame();
	input.Touch(1, {800, 800});
	Frame();
	input.Lift(1);
	Frame();
	EXPECT_THAT(heard, testing::ElementsAre("down", "exit", "up"));
}

TEST_F(CanvasTest, SlidersAndScrollsFollowTheFinger)
{
	auto& slider = AddTouchable<Slider>("Speed", &Hud->Object(), {200, 20}, {0, 100});
	slider.MaxValue = 10;
	auto& list = AddTouchable<ScrollView>("List", &Hud->Object(), {200, 100}, {0, -100});
	list.Content = *Add<Image>("Content", &list.Object(), {200, 300}).Object().Find<Rectangle>();
	Frame();

	Input& input = Input::Current();
	input.Touch(1, {800 + 100, 450 + 200});
	input.Touch(2, {800, 450 - 200});
	Frame();
	input.Touch(2, {800, 450 - 180});
	Frame();
	EXPECT_FLOAT_EQ(slider.Value(), 7.5f);
	EXPECT_FLOAT_EQ(list.Position().y, 10);

	input.Touch(2, {800, 450 + 400});
	Frame();
	EXPECT_FLOAT_EQ(list.Position().y, 100) << "no further than its end";
}

TEST_F(CanvasTest, RowsPutTheirShownChildrenInPlace)
{
	auto& row = Add<LayoutGroup>("Row", &Hud->Object(), {300, 50});
	row.Spacing = 10;
	for (const char* name : {"A", "B", "C"})
		Add<Image>(name, &row.Object(), {40, 20});
	Frame();
	row.Object().FindChild("B")->SetActive(false);
	Frame();
	EXPECT_EQ(Hud->Print(), "Hud (0, 0) 800 x 450\n\tRow (250, 200) 300 x 50\n\t\tA (250, 230) 40 x 20\n\t\tC (300, 230) 40 x 20\n");
	EXPECT_EQ(row.PreferredSize(), Vector2(90, 20));
}

TEST_F(CanvasTest, NothingIsAllocatedWhileNothingChanges)
{
	for (int i = 0; i < 30; ++i)
	{
		auto& row = Add<LayoutGroup>("Row", &Hud->Object(), {300, 50});
		for (int j = 0; j < 5; ++j)
			Add<Label>("Item", &row.Object(), {40, 20}).Text = "Item";
	}
	Frame();
	Frame();
	CountAllocations();
	Frame();
	EXPECT_EQ(CountAllocations(), 0);
}

TEST(RichText, ShowsLettersAndKnowsItsLinks)
{
	RichText read = ReadRichText("a < b, <size=40%>read</size> <link=\"https://rooftop.example\"><b>this</b></link> <3");
	EXPECT_EQ(read.Letters, "a < b, read this <3");
	ASSERT_EQ(read.Links.size(), 1u);
	EXPECT_EQ(read.Links[0].Id, "https://rooftop.example");
	EXPECT_EQ(read.Letters.substr(read.Links[0].First, 4), "this");
}
