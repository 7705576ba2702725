/*
 * Moves a lone camera around a sign at the origin and compares the direction the sign faces after
 * one frame. A mock manager supplies that camera through the services, so it is bound before the
 * component is added.
 */
#include "game/camera/GameObjectLookAtCamera.h"

#include "engine/Engine.h"
#include "engine/cameras/Camera.h"
#include "engine/scene/Scenes.h"
#include "game/camera/MockCameraManager.h"

using namespace rooftop;

namespace {

struct OneCamera : MockCameraManager
{
	Camera& Main = Scenes::Current().Create("Camera").Add<Camera>();

	Camera* MainCamera() const override { return &Main; }
};

} // namespace

TEST(GameObjectLookAtCamera, TurnsToTheCameraWhileItIsActive)
{
	Engine engine;
	OneCamera cameras;
	engine.Services().BindInstance(cameras).As<ICameraManager>();
	SceneObject& sign = Scenes::Current().Create("Sign", &Scenes::Current().Create("Shop"));
	auto& look = sign.Add<GameObjectLookAtCamera>(&engine.Services());
	auto place = [&](const Vector3& position) {
		cameras.Main.Object().SetPosition(position);
		engine.Frames(1);
		return sign.Forward();
	};

	EXPECT_EQ(place({0, 5, 0}), Vector3(0, 1, 0));
	// The way (3, -4, 0) has length 5, which gives (0.6, -0.8, 0).
	EXPECT_EQ(place({3, -4, 0}), Vector3(0.6f, -0.8f, 0));
	look.LockYRotation = true;
	// With the lock, y is dropped first, leaving (1, 0, 0).
	EXPECT_EQ(place({3, -4, 0}), Vector3(1, 0, 0));
	sign.SetActive(false);
	// An inactive sign keeps its last direction.
	EXPECT_EQ(place({0, 0, 3}), Vector3(1, 0, 0));
}
