#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "game/skills/IWebSpawner.h"
#include "game/skills/MathWebConfig.h"
#include "game/skills/webs/WebLine.h"

namespace rooftop {

class EffectsPoolsManger;

// A web line of the game. If an object that it is fastened to vanishes, the line's end stays there.
class MathWeb final : public Component, public IWebRenderer
{
public:
	float ScaleWidth = 0.8f;         // the line's width after it has stuck for a moment
	float ScaleWidthDuration = 0.3f; // seconds until it has that width

	void Construct(EffectsPoolsManger& effects) { _effects = &effects; }
	void Init(const MathWebConfig& config) { _config = config; }

	WebState State() const { return _state; }

	const Event<>& OnSpawnComplete() const override { return _spawnComplete; }
	const Event<>& OnDestroyed() const override { return _destroyed; }
	void Shoot(SceneObject& from, SceneObject& to) override;
	void Shoot(SceneObject& from, const Vector3& point) override;
	void SetTargetConstraint(SceneObject& target) override;
	void Despawn(bool detachStart, bool detachFinish) override;
	void Destroy(float duration) override;
	void Destroy() override;

	void WhenCreated() override;
	void LateUpdate() override;

	DESCRIBED(MathWeb)

private:
	struct End
	{
		Ref<SceneObject> Holder;
		Vector3 Place; // the end's last position, which stays if `Holder` is gone
		bool IsLoose = true; // whether this end drops when the web falls

		void Follow();
	};

	const MathWebData* Data() const { return (_state == WebState::Destroy ? _config.Destroy : _config.Spawn).get(); }
	void Begin(WebState state, float duration);
	void ShowConnectEffect();
	void Draw(float part);

	MathWebConfig _config;
	EffectsPoolsManger* _effects = nullptr;
	WebLine _look;
	WebState _state = WebState::None;
	float _time = 0;
	float _duration = 0;
	End _start, _finish;

	Event<> _spawnComplete;
	Event<> _destroyed;
};

} // namespace rooftop
