#pragma once

#include <vector>

namespace rooftop {

class Camera;
class CameraBlender;
class RenderPass;
class TargetGroup;
class VirtualCamera;
struct RendererData;

// Runs everything that has to do with cameras, after all else has moved.
class CameraLoop
{
public:
	static CameraLoop& Current();

	CameraLoop();
	CameraLoop(const CameraLoop&) = delete;

	void Add(VirtualCamera& camera);
	void Add(CameraBlender& blender);
	void Add(TargetGroup& group) { _groups.push_back(&group); }
	void Add(Camera& camera) { _cameras.push_back(&camera); }

	void Remove(VirtualCamera& camera) { std::erase(_virtualCameras, &camera); }
	void Remove(CameraBlender& blender) { std::erase(_blenders, &blender); }
	void Remove(TargetGroup& group) { std::erase(_groups, &group); }
	void Remove(Camera& camera) { std::erase(_cameras, &camera); }

	Camera* FindMain() const;

private:
	VirtualCamera* FindBest() const;
	void Move();
	void Draw();
	void CreateFeatures();

	std::vector<TargetGroup*> _groups;
	std::vector<VirtualCamera*> _virtualCameras; // in the order in which they were enabled
	std::vector<CameraBlender*> _blenders;
	std::vector<Camera*> _cameras;

	bool _isReady = false; // to draw
	RendererData* _renderer = nullptr;
	std::vector<RenderPass*> _passes;            // of the current picture
};

} // namespace rooftop
