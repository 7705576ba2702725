#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/rendering/RenderFeature.h"
#include "engine/rendering/Texture.h"
#include "engine/scene/Component.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

// What a camera's picture shows where there is nothing.
enum class CameraBackground
{
	Skybox,
	Color,
};

// Takes pictures from where its object stands and looks. See CameraBlender for what moves it.
class Camera : public Component
{
public:
	bool IsMain = false;
	float FieldOfView = 60;                // degrees, from the picture's bottom to its top
	CameraBackground Background = CameraBackground::Skybox;
	LayerMask CullingMask = LayerMask::Everything; // what it sees
	std::shared_ptr<RenderTexture> Target; // where the picture goes; by default to the screen

	// The camera that the player looks through; null if there is none.
	static Camera* FindMain();

	// Width and height of its picture in pixels.
	Vector2 PictureSize() const;

	// Where a point of the world lies in the picture, from the lower left corner: in pixels, or from 0 to 1.
	// Its z is the distance in front of the camera, negative behind it.
	Vector3 WorldToScreen(const Vector3& point) const;
	Vector3 WorldToViewport(const Vector3& point) const;
	Vector3 ScreenToWorld(const Vector3& pixel) const;

	// Draws the list into every picture at this event, until it is removed.
	void AddDrawList(DrawEvent event, std::shared_ptr<const DrawList> list);
	void RemoveDrawList(DrawEvent event, const std::shared_ptr<const DrawList>& list);

	// What was drawn into the last picture besides the scene.
	const DrawList& Drawn() const { return _drawn; }

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(Camera)

private:
	friend class CameraLoop;

	struct Attached
	{
		DrawEvent Event;
		std::shared_ptr<const DrawList> List;
	};

	void Draw(const std::vector<RenderPass*>& passes);
	Vector2 HalfSizeAt(float distance) const;

	std::vector<Attached> _lists;
	DrawList _drawn;
};

ENUM(CameraBackground, Skybox, Color)

} // namespace rooftop
