#pragma once

#include "ui/battle/bars/HealthBarViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Canvas;
class HealthBar;

// Floats over a head, with the cells of a shield. Far from the player it isn't there.
class HealthBarView : public View<HealthBarView, HealthBarViewModel>
{
public:
	Ref<SceneObject> AttackIcon;
	Vector3 HeadOffset;               // metres from the head
	Ref<HealthBar> HealthView;
	List<Ref<HealthBar>> ShieldViews = Empty;
	float MoveSpeed = 0;              // pixels by which it follows in a frame

	static constexpr bool NeedsServices = false;

	void SetHealth(float health);
	void SetShield(float points);
	void SetHasAttackToken(bool hasToken);
	void SetIsInvisible(bool isInvisible);
	void SetHeadPosition(const Vector3& position) { _lastPosition = position + HeadOffset; }
	void SetConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration);
	void SetShieldConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration);
	void SetPlayerTransform(const Ref<SceneObject>& player) { _player = player; }
	void UpdatePosition(const Ref<Camera>& camera);
	void Init(const Vector3& position, const Ref<Camera>& camera);

	void WhenEnabled() override;

	DESCRIBED(HealthBarView)

private:
	void FollowScreen(bool isOnScreen);
	void ShowOrHide();

	Vector3 _lastPosition; // in the world
	Ref<SceneObject> _player;
	Ref<Canvas> _anchorCanvas;
	float _distanceToHide = 0;
	bool _isInvisible = false;
	bool _isOnScreen = true;
	float _timeToShowOrHide = 0; // since it crossed the edge; 0 if it hasn't
};

} // namespace rooftop
