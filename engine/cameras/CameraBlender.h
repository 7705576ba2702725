#pragma once

#include "base/events/Event.h"
#include "engine/cameras/VirtualCamera.h"
#include "engine/tween/Ease.h"

namespace rooftop {

class Camera;

// Moves the camera on its object to where a virtual camera wants it: the one of highest priority, and among
// equals the one that was enabled last. It takes over at once, and the picture glides from the old view to
// the new one.
class CameraBlender : public Component
{
public:
	float BlendTime = 1;
	Ease BlendEase = Ease::InOutSine;

	// Tells which camera takes over, and from which one; the first time there is no former one.
	Event<Ref<VirtualCamera>, Ref<VirtualCamera>> OnActivate;

	Camera& Output() const;
	VirtualCamera* Live() const { return _live.Get(); }

	bool IsBlending() const { return _blendLeft > 0; }
	void CompleteBlend() { _blendLeft = 0; }

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(CameraBlender)

private:
	friend class CameraLoop;

	void Obey(VirtualCamera* best);
	void Show(float seconds);

	Ref<VirtualCamera> _live;
	CameraView _start; // of the blend
	CameraView _shown;
	float _blendLeft = 0;
};

} // namespace rooftop
