#pragma once

#include "engine/Engine.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/Image.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"

#include <gtest/gtest.h>

namespace rooftop {

// A player's finger on the windows of the running game. After each touch a second passes.
class Touches
{
public:
	explicit Touches(rooftop::Engine& engine) : _engine(engine) {}

	void Frames(int count) { _engine.Frames(count); } // whether or not the game is paused

	static Vector2 CentreOf(const SceneObject& object)
	{
		const Rectangle& rectangle = *object.Find<Rectangle>();
		const Rect area = rectangle.Area();
		return rectangle.ToScreen({area.x + area.width / 2, area.y + area.height / 2});
	}

	void Tap(const SceneObject& object)
	{
		EventSystem::Current().Tap(CentreOf(object));
		Frames(60);
	}

	void Tap(std::string_view name)
	{
		const SceneObject* object = Scenes::Current().FindObject(name);
		ASSERT_TRUE(object) << name << " isn't there:\n" << Seen();
		Tap(*object);
	}

	// Whatever wears it.
	void TapPicture(std::string_view sprite)
	{
		for (const Image* image : Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<Image>())
			if (image->Object().IsActiveInHierarchy() && image->Sprite.View() == sprite)
				return Tap(image->Object());
		FAIL() << sprite << " isn't there:\n" << Seen();
	}

	// A button of the fight, which must be down for a moment.
	void Press(std::string_view button, int frames, int held = 3)
	{
		Input::Current().Touch(1, CentreOf(*Scenes::Current().FindObject(button)));
		Frames(held);
		Input::Current().Lift(1);
		Frames(frames);
	}

	static std::string Seen() { return Scenes::Current().Find<Canvas>()->Print(); }

private:
	rooftop::Engine& _engine;
};

} // namespace rooftop
