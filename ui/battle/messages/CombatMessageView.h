#pragma once

#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/messages/BlockCombatMessageViewModel.h"
#include "ui/battle/messages/DamageCombatMessageViewModel.h"
#include "ui/battle/messages/MissCombatMessageViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Canvas;
class Label;

// A text that flies off from where somebody was hit. It stays bound to its view model, and both are used again.
class CombatMessageView : public ViewBase
{
public:
	using Model = CombatMessageViewModel;

	float MoveSpeed = 4; // pixels by which it follows in a frame
	Ref<rooftop::Label> Label;

	static CombatMessageView& Make(IComponentViewFactory& factory, const std::shared_ptr<Model>& message,
		SceneObject& parent);

	void Setup(const MessageViewInfo& look, int value, const Vector3& place, const Vector3& hitDirection);
	void Move();

	DESCRIBED(CombatMessageView)

protected:
	virtual void SetValue(int) {} // most say what is authored

private:
	Flow<> Fly();
	void Show(float part);
	Vector3 FindPlace(const Vector3& inWorld) const;

	MessageViewInfo _look;
	Vector3 _start; // in the world
	Vector3 _way;
	float _finalRotation = 0;
	Ref<Canvas> _canvas;
	CoroutineContainer _flight; // goes on while the popup is hidden
};

class DamageCombatMessageView : public View<DamageCombatMessageView, DamageCombatMessageViewModel, CombatMessageView>
{
public:
	using View::Model;
	using View::ViewModel;

	DESCRIBED(DamageCombatMessageView)

protected:
	void SetValue(int value) override;
};

class MissCombatMessageView : public View<MissCombatMessageView, MissCombatMessageViewModel, CombatMessageView>
{
public:
	using View::Model;
	using View::ViewModel;

	DESCRIBED(MissCombatMessageView)
};

class BlockCombatMessageView : public View<BlockCombatMessageView, BlockCombatMessageViewModel, CombatMessageView>
{
public:
	using View::Model;
	using View::ViewModel;

	DESCRIBED(BlockCombatMessageView)
};

} // namespace rooftop
