/*
 * Checks a joystick whose base jumps to the thumb and whose direction is the thumb's way from
 * there, as a part of half the base's width. Turning listening off freezes the direction, while
 * the base still goes back to rest when the thumb lifts.
 */
#include "tests/engine/canvas/CanvasTest.h"

#include "engine/canvas/Joystick.h"

using namespace rooftop;

TEST_F(CanvasTest, AJoystickComesToTheThumb)
{
	// Switched off while it is put together, so that the stick has its parts and its rest position
	// when it is enabled.
	Hud->Object().SetActive(false);
	auto& stick = AddTouchable<Joystick>("Stick", &Hud->Object(), {400, 400});
	stick.Base = Add<Image>("Base", &stick.Object(), {100, 100}).Area();
	stick.Handle = Add<Image>("Handle", &stick.Base->Object(), {40, 40}).Area();
	stick.RestPosition = {-100, -100};
	Hud->Object().SetActive(true);
	EXPECT_EQ(stick.Base->Position(), Vector2(-100, -100));

	Slide({{700, 500}});
	EXPECT_EQ(stick.Base->ToScreen({0, 0}), Vector2(700, 500));
	EXPECT_EQ(stick.Direction(), Vector2(0, 0));
	Slide({{750, 500}});
	EXPECT_EQ(stick.Direction(), Vector2(0.5f, 0)) << "25 units of 50";
	EXPECT_EQ(stick.Handle->Position(), Vector2(25, 0));
	Slide({{700, 900}});
	EXPECT_EQ(stick.Direction(), Vector2(0, 1)) << "never further";
	// 2 pixels are 1 unit of 50, too little to count.
	Slide({{702, 500}});
	EXPECT_EQ(stick.Direction(), Vector2(0, 0)) << "a thumb that rests";

	Slide({{750, 500}});
	stick.SetListening(false);
	stick.SetListening(true);
	EXPECT_EQ(stick.Direction(), Vector2(0.5f, 0)) << "it is still held";
	stick.SetListening(false);
	Lift();
	EXPECT_EQ(stick.Direction(), Vector2(0.5f, 0)) << "it doesn't listen";
	EXPECT_EQ(stick.Base->Position(), Vector2(-100, -100));
	stick.SetListening(true);
	EXPECT_EQ(stick.Direction(), Vector2(0, 0));

	Slide({{700, 500}, {750, 500}});
	stick.OnUp.Raise({}); // somebody lets go of it for the thumb, which stays
	EXPECT_EQ(stick.Direction(), Vector2(0, 0));
	Slide({{760, 500}});
	EXPECT_EQ(stick.Base->ToScreen({0, 0}), Vector2(760, 500));
	// 25 pixels are 12.5 units of 50.
	Slide({{760, 525}});
	EXPECT_EQ(stick.Direction(), Vector2(0, 0.25f)) << "from where it went on";
}
