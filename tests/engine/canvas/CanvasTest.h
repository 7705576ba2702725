#pragma once

#include "base/Context.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Scenes.h"

#include <gtest/gtest.h>

namespace rooftop {

// A screen of 1600 x 900 pixels with a canvas of half as many units.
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

	// A finger that touches the screen there and slides on, a place a frame.
	void Slide(std::initializer_list<Vector2> pixels)
	{
		for (Vector2 place : pixels)
		{
			Input::Current().Touch(1, place);
			Frame();
		}
	}

	void Lift()
	{
		Input::Current().Lift(1);
		Frame();
	}

	void Frame() { FrameLoop::Current().RunFrame(0.1f); }

	Context Fresh;
	Canvas* Hud;
};

} // namespace rooftop
