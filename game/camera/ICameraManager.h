#pragma once

namespace rooftop {

class Camera;

// The one owner of the game's cameras.
class ICameraManager
{
public:
	virtual ~ICameraManager() = default;

	// The one that the player looks through; null where there is none.
	virtual Camera* MainCamera() const = 0;
};

} // namespace rooftop
