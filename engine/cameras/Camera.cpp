/*
 * Converts points between world and picture, and collects what is drawn into each picture. Both
 * directions of the conversion rest on HalfSizeAt, so they stay inverse to each other only while
 * they share it. Draw, which CameraLoop calls, merges render passes and attached lists into
 * _drawn. The camera is known to CameraLoop only from being enabled until it is disabled.
 */
#include "engine/cameras/Camera.h"

#include "engine/cameras/CameraLoop.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Camera, Component, IsMain, FieldOfView, Background, CullingMask)

Camera* Camera::FindMain() { return CameraLoop::Current().FindMain(); }

Vector2 Camera::PictureSize() const
{
	const Screen& screen = Screen::Current();
	const int width = Target ? Target->Width : screen.Width;
	const int height = Target ? Target->Height : screen.Height;
	return {static_cast<float>(width), static_cast<float>(height)};
}

Vector2 Camera::HalfSizeAt(float distance) const
{
	const Vector2 size = PictureSize();
	// At 60 degrees and distance 10 this is 10 * tan(30°), about 5.77. Distance 0 is replaced
	// because WorldToViewport divides by the result.
	const float height = (distance == 0 ? ZeroLength : distance) * Tan(FieldOfView / 2 * RadiansPerDegree);
	return {height * size.x / size.y, height};
}

Vector3 Camera::WorldToViewport(const Vector3& point) const
{
	// Undoing the camera's rotation makes z the depth along its view.
	const Vector3 seen = Object().Rotation().Inverse() * (point - Object().Position());
	const Vector2 half = HalfSizeAt(seen.z);
	return {0.5f + seen.x / half.x / 2, 0.5f + seen.y / half.y / 2, seen.z};
}

Vector3 Camera::WorldToScreen(const Vector3& point) const
{
	const Vector3 part = WorldToViewport(point);
	const Vector2 size = PictureSize();
	return {part.x * size.x, part.y * size.y, part.z};
}

Vector3 Camera::ScreenToWorld(const Vector3& pixel) const
{
	const Vector2 size = PictureSize();
	const Vector2 half = HalfSizeAt(pixel.z);
	const Vector3 seen = {(pixel.x / size.x * 2 - 1) * half.x, (pixel.y / size.y * 2 - 1) * half.y, pixel.z};
	return Object().Position() + Object().Rotation() * seen;
}

void Camera::AddDrawList(DrawEvent event, std::shared_ptr<const DrawList> list)
{
	_lists.push_back({event, std::move(list)});
}

void Camera::RemoveDrawList(DrawEvent event, const std::shared_ptr<const DrawList>& list)
{
	// A list that was added twice at this event goes entirely; at other events it stays.
	std::erase_if(_lists, [&](const Attached& other) { return other.Event == event && other.List == list; });
}

void Camera::Draw(const std::vector<RenderPass*>& passes)
{
	_drawn.clear();
	// Events go by their enum values, and within one event the passes come before the attached
	// lists.
	for (int i = 0; i < static_cast<int>(DrawEvent::Count); ++i)
	{
		const auto event = static_cast<DrawEvent>(i);
		for (RenderPass* pass : passes)
			if (pass->Event == event)
				pass->Execute(_drawn);
		for (const Attached& attached : _lists)
			if (attached.Event == event)
				_drawn.insert(_drawn.end(), attached.List->begin(), attached.List->end());
	}
}

void Camera::WhenEnabled() { CameraLoop::Current().Add(*this); }
void Camera::WhenDisabled() { CameraLoop::Current().Remove(*this); }

} // namespace rooftop
