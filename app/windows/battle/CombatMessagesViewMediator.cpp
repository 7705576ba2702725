/*
 * Turns each combat message that arrives while the window is shown into a flying text. Show looks
 * up how the text should look, works out its value, start and direction from the receiver and the
 * sender, and gets a text model of the fitting kind. Models that are back in the pool are used
 * again before new ones join the window's list.
 */
#include "app/windows/battle/CombatMessagesViewMediator.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/CombatMessagesViewSettings.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "ui/battle/messages/BlockCombatMessageViewModel.h"
#include "ui/battle/messages/DamageCombatMessageViewModel.h"
#include "ui/battle/messages/MissCombatMessageViewModel.h"

namespace rooftop {

void CombatMessagesViewMediator::OnShow()
{
	WhileShown(_messages.OnMessageReceived().Subscribe([this](const CombatMessageData& message) { Show(message); }));
}

void CombatMessagesViewMediator::Show(const CombatMessageData& message)
{
	const std::optional<MessageViewInfo> look = _settings.FindLook(message.Type, message.UnitReceiver);
	const IUnit* unit = message.Handler.Get();
	if (!look || !unit)
		return;
	const Vector3 middle = unit->Body().ColliderCenter();
	const SceneObject* bone = unit->Skin().GetBone(_settings.SpawnLabelOnUnitBone);
	// The text flies away from the sender: with him at x = 2 and the unit at x = 5 the difference
	// is 3, normalized 1. Without a sender the unit's own position serves as the direction.
	const Vector3 direction = message.Sender ? middle - message.Sender->Body().ColliderCenter() : middle;
	// A value of 30 is shown as -30 if the player takes it, and as 30 on other units.
	const int shown = message.UnitReceiver == UnitType::Player ? -message.Value : message.Value;
	CombatMessageViewModel& text = TakeTextFor(message);
	text.Setup.Execute(*look, shown, bone ? bone->Position() : middle, direction.Normalized());
	text.Move.Execute();
}

CombatMessageViewModel& CombatMessagesViewMediator::TakeTextFor(const CombatMessageData& message)
{
	if (message.Type == CombatMessageType::Miss)
		return Take<MissCombatMessageViewModel>();
	if (message.Type == CombatMessageType::Block)
		return Take<BlockCombatMessageViewModel>();
	return Take<DamageCombatMessageViewModel>();
}

template<class Text>
CombatMessageViewModel& CombatMessagesViewMediator::Take()
{
	// The list holds texts of several kinds, so a pooled one must also be of the kind asked for.
	for (const auto& text : Window.Items)
		if (text->IsPooled && dynamic_cast<Text*>(text.get()))
			return *text;
	auto text = std::make_shared<Text>();
	Window.Items.Add(text);
	return *text;
}

} // namespace rooftop
