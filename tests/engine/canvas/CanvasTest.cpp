/*
 * Checks rectangles, touches and rich text on the canvas of the CanvasTest fixture, where one unit
 * is two pixels and the middle of the screen is pixel (800, 450). Rectangles are measured in units
 * and touches in pixels, so distances carry a factor of two. A touch is set on the input and takes
 * effect in the next frame, whereas Tap acts without one. The RichText tests need no canvas and
 * only read strings.
 */
#include "tests/engine/canvas/CanvasTest.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/ScrollView.h"
#include "engine/canvas/Slider.h"

using namespace rooftop;

TEST_F(CanvasTest, RectanglesFollowWhatIsAroundThem)
{
	Rectangle& panel = *Add<Image>("Panel", &Hud->Object(), {-100, -50}).Object().Find<Rectangle>();
	// Stretched over its parent, the panel adds its own size to the parent's: 800 - 100 by 450 -
	// 50.
	panel.SetAnchors({0, 0}, {1, 1});
	Rectangle& corner = *Add<Label>("Corner", &panel.Object(), {60, 20}, {-30, -10}).Object().Find<Rectangle>();
	corner.SetAnchors({1, 1}, {1, 1});
	// The position counts from the anchors, so it is set again after they change. The middle of
	// the label is then 30 left of and 10 below the panel's corner (750, 425), and its lower left
	// corner 30 and 10 further, at (690, 405).
	corner.SetPosition({-30, -10});
	corner.Object().Find<Label>()->Text = "<color=#FF0000>12</color> cash";
	EXPECT_EQ(Hud->Print(), "Hud (0, 0) 800 x 450\n\tPanel (50, 25) 700 x 400\n\t\tCorner (690, 405) 60 x 20 \"12 cash\"\n");

	// The canvas keeps its height of 450 units, so there are still two pixels per unit and only
	// the width shrinks to 600.
	Screen::Current().Width = 1200;
	Frame();
	EXPECT_EQ(Hud->Print(), "Hud (0, 0) 600 x 450\n\tPanel (50, 25) 500 x 400\n\t\tCorner (490, 405) 60 x 20 \"12 cash\"\n");

	panel.SetWidth(200);
	EXPECT_EQ(panel.Size(), Vector2(200, 400));
	EXPECT_EQ(corner.Position(), Vector2(-30, -10)) << "it keeps its distance from the corner";
}

TEST_F(CanvasTest, TheWorldOfACanvasIsTheScreenInPixels)
{
	auto& corner = Add<Image>("Corner", &Hud->Object(), {60, 20}, {100, 50});
	EXPECT_EQ(Hud->Object().LocalScale(), Vector3(2, 2, 2));
	EXPECT_EQ(corner.Object().Position(), Vector3(800 + 200, 450 + 100, 0));
	EXPECT_EQ(corner.Area().FromScreen({1000, 550}), Vector2(0, 0));
	EXPECT_EQ(corner.Area().ToScreen({30, 10}), Vector2(1060, 570));
}

TEST_F(CanvasTest, RectanglesKeepTheirPlaceWhenTheyChangeParentsOrPivots)
{
	SceneObject& pool = Scenes::Current().Create("Pool");
	auto& narrow = Add<Image>("Narrow", &Hud->Object(), {400, 200});
	auto& wide = Add<Image>("Wide", &Hud->Object(), {600, 400});
	Rectangle& badge = Add<Image>("Badge", &narrow.Object(), {20, 20}).Area();
	badge.SetAnchors({1, 1}, {1, 1});
	badge.SetPosition({-30, -10});

	// The pool has no rectangle to measure from, so the badge must keep its anchored position
	// until it gets a parent that has one.
	badge.Object().SetParent(&pool, Placing::KeepLocal);
	badge.Object().SetParent(&wide.Object(), Placing::KeepLocal);
	EXPECT_EQ(badge.Position(), Vector2(-30, -10)) << "from the corner of the new parent";

	Rectangle& whole = Add<Image>("Whole", &narrow.Object(), {0, 0}).Area();
	whole.SetAnchors({0, 0}, {1, 1});
	badge.Object().SetParent(&whole.Object(), Placing::KeepLocal);
	whole.Object().SetParent(&wide.Object(), Placing::KeepLocal);
	EXPECT_EQ(whole.Size(), Vector2(600, 400));
	EXPECT_EQ(badge.Position(), Vector2(-30, -10)) << "what stands inside follows";

	Vector3 before = badge.Object().Position();
	// Without Placing::KeepLocal a new parent leaves the place in the world as it is.
	badge.Object().SetParent(&narrow.Object());
	EXPECT_EQ(badge.Object().Position(), before);

	wide.Area().SetPivot({0, 0});
	Rectangle& inner = Add<Image>("Inner", &wide.Object(), {20, 20}).Area();
	// Places are counted from the pivot: the middle is half of 600 x 400 up and right of the lower
	// left corner, and the same down and left of the upper right one.
	EXPECT_EQ(inner.ToOther({0, 0}, wide.Area()), Vector2(300, 200)) << "in the middle";
	wide.Area().SetPivot({1, 1});
	EXPECT_EQ(inner.ToOther({0, 0}, wide.Area()), Vector2(-300, -200));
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
	// 80 pixels are 40 units: past the edge of the upper button at 25, but within the lower one's
	// 50.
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

TEST_F(CanvasTest, AButtonThatWasSwitchedOffMeanwhileIsntClicked)
{
	int clicks = 0, lifts = 0;
	auto& button = AddTouchable<Button>("Suit", &Hud->Object(), {100, 100});
	button.AddListener([&] { ++clicks; });
	const Subscription up = button.OnUp.Subscribe([&] { ++lifts; });
	Slide({{800, 450}});
	// Switching off makes the button forget the press, so the finger that comes up later must not
	// click what it has become since. The lift is still told, and just once.
	button.Object().SetActive(false);
	button.Object().SetActive(true); // now it stands for another suit
	Lift();
	EXPECT_EQ(lifts, 1);
	EXPECT_EQ(clicks, 0);
	Slide({{800, 450}});
	Lift();
	EXPECT_EQ(clicks, 1);
}

TEST_F(CanvasTest, AFingerThatIsHeldWhileTouchesAreOffMustComeDownAnew)
{
	std::vector<std::string> heard;
	auto& button = AddTouchable<Button>("Jump", &Hud->Object(), {100, 100});
	auto down = button.OnDown.Subscribe([&] { heard.push_back("down"); });
	auto up = button.OnUp.Subscribe([&] { heard.push_back("up"); });

	Slide({{800, 450}});
	EventSystem::Current().SetEnabled(false);
	EXPECT_THAT(heard, testing::ElementsAre("down", "up"));
	// The finger is still down, yet moving it over the button must not count as a new press.
	EventSystem::Current().SetEnabled(true);
	Slide({{810, 450}});
	EXPECT_EQ(heard.size(), 2u);
	Lift();
	Slide({{800, 450}});
	EXPECT_EQ(heard.size(), 3u);
}

TEST_F(CanvasTest, SlidersAndScrollsFollowTheFinger)
{
	auto& slider = AddTouchable<Slider>("Speed", &Hud->Object(), {200, 20}, {0, 100});
	slider.MaxValue = 10;
	Image& fill = *slider.Object().Find<Image>();
	slider.FillImage = fill;
	auto& list = AddTouchable<ScrollView>("List", &Hud->Object(), {200, 100}, {0, -100});
	list.Content = *Add<Image>("Content", &list.Object(), {200, 300}).Object().Find<Rectangle>();
	Frame();

	Input& input = Input::Current();
	// 50 units to the right of the middle of a slider of 200: (100 + 50) / 200 = 0.75, and times
	// 10 that is 7.5.
	input.Touch(1, {800 + 100, 450 + 200});
	input.Touch(2, {800, 450 - 200});
	Frame();
	input.Touch(2, {800, 450 - 180});
	Frame();
	EXPECT_FLOAT_EQ(slider.Value(), 7.5f);
	EXPECT_FLOAT_EQ(fill.FillAmount, 0.75f);
	EXPECT_FLOAT_EQ(list.Position().y, 10);

	// The content is 200 units longer than the list and starts in the middle, so it can go 100
	// either way.
	input.Touch(2, {800, 450 + 400});
	Frame();
	EXPECT_FLOAT_EQ(list.Position().y, 100) << "no further than its end";
}

TEST_F(CanvasTest, AListIsDraggedByItsButtons)
{
	auto& list = AddTouchable<ScrollView>("List", &Hud->Object(), {200, 100});
	list.Content = Add<Image>("Content", &list.Object(), {200, 300}).Area();
	auto& cell = AddTouchable<Button>("Cell", &list.Content->Object(), {200, 90});
	auto& hidden = AddTouchable<Button>("Hidden", &list.Content->Object(), {200, 50}, {0, 120});
	std::string clicked;
	cell.AddListener([&] { clicked += "cell "; });
	hidden.AddListener([&] { clicked += "hidden "; });
	std::vector<float> told;
	auto moves = list.OnValueChanged.Subscribe([&](Vector2 position) { told.push_back(position.y); });

	// Four pixels are not yet a drag; the 20 below are, and take the click from the button.
	Slide({{800, 450}, {800, 454}});
	Lift();
	EXPECT_EQ(clicked, "cell ") << "a finger is never quite still";

	// The repeated place is a frame without movement, for which nothing is told.
	Slide({{800, 450}, {800, 470}, {800, 470}});
	Lift();
	EXPECT_EQ(clicked, "cell ");
	EXPECT_EQ(told, std::vector<float>({10}));

	list.Content->SetPosition({0, 20});
	Frame();
	EXPECT_EQ(told, std::vector<float>({10, 20})) << "whoever moved it";

	// The content stands 20 higher by now, so this hits the place of the hidden button at 140
	// units, above the list's edge at 50.
	EventSystem::Current().Tap({800, 450 + 2 * (120 + 20)});
	EXPECT_EQ(clicked, "cell ") << "it stands outside the list";
}

TEST_F(CanvasTest, ASlideGoesToTheNearestThatTakesItsWay)
{
	auto& track = AddTouchable<ScrollView>("Track", &Hud->Object(), {200, 100});
	track.IsVertical = false;
	track.Content = Add<Image>("Content", &track.Object(), {600, 100}).Area();
	auto& list = AddTouchable<ScrollView>("List", &track.Content->Object(), {200, 100});
	list.IsHorizontal = false;
	list.Content = Add<Image>("Content", &list.Object(), {200, 300}).Area();
	auto& cell = AddTouchable<Button>("Cell", &list.Content->Object(), {200, 90});
	int clicks = 0;
	cell.AddListener([&] { ++clicks; });

	Slide({{800, 450}, {800, 470}, {800, 470}});
	Lift();
	EXPECT_FLOAT_EQ(list.Position().y, 10);
	EXPECT_EQ(track.Position().x, 0);
	// Mostly sideways, so the track takes the slide though the list is nearer, and the 2 pixels
	// upwards don't move the list.
	Slide({{800, 450}, {780, 452}, {780, 452}});
	Lift();
	EXPECT_FLOAT_EQ(track.Position().x, -10);
	EXPECT_FLOAT_EQ(list.Position().y, 10);
	EXPECT_EQ(clicks, 0);
}

TEST_F(CanvasTest, LinksOpenWhereTheyAreTouched)
{
	auto& label = Add<Label>("Terms", &Hud->Object(), {400, 40});
	label.FontSize = 20;
	label.Text = "Nämlich <link=\"https://rooftop.example\"><b>dies</b></link> hier"; // 17 letters of 10 units each
	// 17 letters are 170 units or 340 pixels, half of them left of the middle. 75 units are then
	// inside the blank before the link, 85 inside its first letter and 125 inside the blank after
	// its last.
	float left = 800 - 170;
	EXPECT_EQ(label.FindLink({left + 2 * 75, 450}), std::nullopt);
	EXPECT_EQ(label.FindLink({left + 2 * 85, 450}), "https://rooftop.example");
	EXPECT_EQ(label.FindLink({left + 2 * 125, 450}), std::nullopt);
	EXPECT_EQ(label.FindLink({left + 2 * 85, 450 + 30}), std::nullopt);
}

TEST(RichText, ShowsLettersAndKnowsItsLinks)
{
	RichText read = ReadRichText("a < b, <size=40%>read</size> <link=\"https://rooftop.example\"><b>this</b></link> <3");
	EXPECT_EQ(read.Letters, "a < b, read this <3");
	ASSERT_EQ(read.Links.size(), 1u);
	EXPECT_EQ(read.Links[0].Id, "https://rooftop.example");
	EXPECT_EQ(read.Letters.substr(read.Links[0].First, 4), "this");
}

TEST(RichText, IsCutBetweenWholeLettersAndTags)
{
	const std::string text = "<b>é</b>é!";
	std::vector<std::string> cuts;
	// Tags don't count as letters: a cut takes in those that follow its last letter. An é stays
	// whole though it has two bytes in UTF-8, and a count beyond the end gives the whole text.
	for (int letters : {0, 1, 2, 3, 9})
		cuts.push_back(text.substr(0, EndOfLetters(text, letters)));
	EXPECT_THAT(cuts, testing::ElementsAre("<b>", "<b>é</b>", "<b>é</b>é", text, text));
	EXPECT_EQ(ReadRichText("Wait<alpha=#00> here<alpha=#FF>!").Letters, "Wait!");
}
