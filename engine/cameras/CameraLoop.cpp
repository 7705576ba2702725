/*
 * Keeps the enabled cameras, blenders and groups, and runs them in two phases of the frame. Move
 * settles positions from the targets to the virtual cameras to the blenders, each step reading
 * what the one before it wrote. Draw comes later and lets the renderer's features fill the passes
 * of each camera. The lists hold plain pointers, so whatever is added must be removed before it is
 * destroyed.
 */
#include "engine/cameras/CameraLoop.h"

#include "base/Context.h"
#include "engine/EngineSettings.h"
#include "engine/assets/Assets.h"
#include "engine/assets/LiveAssets.h"
#include "engine/cameras/Camera.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/cameras/TargetGroup.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

CameraLoop& CameraLoop::Current() { return Context::Current().Get<CameraLoop>(); }

CameraLoop::CameraLoop()
{
	FrameLoop::Current().Add(FramePhase::Cameras, [this] { Move(); });

	// Draws after the last flows, so that the picture shows what they did.
	FrameLoop::Current().Add(FramePhase::AfterLateUpdate, [this] { Draw(); });
}

void CameraLoop::Add(VirtualCamera& camera)
{
	_virtualCameras.push_back(&camera);
	// Obey raises OnActivate, whose listeners may enable another blender; an index survives the
	// vector's growth, an iterator wouldn't.
	for (std::size_t i = 0; i < _blenders.size(); ++i)
		_blenders[i]->Obey(FindBest());
}

void CameraLoop::Add(CameraBlender& blender)
{
	_blenders.push_back(&blender);
	blender.Obey(FindBest());
}

VirtualCamera* CameraLoop::FindBest() const
{
	VirtualCamera* best = nullptr;
	// With >= the later of two equals wins: priorities 5, 7, 7 give the third.
	for (VirtualCamera* camera : _virtualCameras)
		if (!best || camera->Priority >= best->Priority)
			best = camera;
	return best;
}

Camera* CameraLoop::FindMain() const
{
	auto found = std::ranges::find(_cameras, true, [](Camera* camera) { return camera->IsMain; });
	return found == _cameras.end() ? nullptr : *found;
}

void CameraLoop::Move()
{
	const float seconds = FrameLoop::Current().Time().DeltaTime();
	for (TargetGroup* group : _groups)
		group->Move();
	// The flag is cleared as it is read, so only the first move after enabling is a cut.
	for (VirtualCamera* camera : _virtualCameras)
		camera->Move(seconds, std::exchange(camera->_isNew, false));
	for (std::size_t i = 0; i < _blenders.size(); ++i)
	{
		// Asked anew each frame, since Priority can change without notice.
		_blenders[i]->Obey(FindBest());
		_blenders[i]->Show(seconds);
	}
}

void CameraLoop::Draw()
{
	if (_cameras.empty())
		return;
	// The flag is set first, so the features are looked for once, even if there are no settings;
	// cameras then draw just their attached lists.
	if (!std::exchange(_isReady, true))
		CreateFeatures();
	for (Camera* camera : _cameras)
	{
		_passes.clear();
		for (int i = 0; _renderer && i < _renderer->Features.Count(); ++i)
			if (_renderer->Features[i]->IsActive)
				_renderer->Features[i]->AddRenderPasses(*camera, _passes);
		camera->Draw(_passes);
	}
}

void CameraLoop::CreateFeatures()
{
	const auto settings = Assets::Current().Find<EngineSettings>("Engine");
	if (!settings || !settings->Renderer)
		return;
	_renderer = &Live(settings->Renderer);
	for (const Owned<RenderFeature>& feature : _renderer->Features)
		feature->Create();
}

} // namespace rooftop
