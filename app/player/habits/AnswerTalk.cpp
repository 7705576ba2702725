#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/flow/Waits.h"

#include <vector>

namespace rooftop {

namespace {

// Somebody talks to him. He hurries through what is said, and answers as he feels.
class AnswerTalk final : public Habit
{
public:
	explicit AnswerTalk(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override { return _hands.FindButton("SkipDialogButton"); }

	Flow<> Act() override
	{
		_hands.Rest();
		std::vector<PointerEvents*> answers;
		for (const char* name : {"Answer1", "Answer2", "Answer3"})
			if (PointerEvents* answer = _hands.FindButton(name))
				answers.push_back(answer);
		PointerEvents* next = answers.empty() ? _hands.FindButton("SkipDialogButton")
											  : answers[_hands.Chance.Next(0, static_cast<int>(answers.size()))];
		co_await _hands.Tap(*next);
		co_await Frames(30);
	}

private:
	PhoneHands& _hands;
};

} // namespace

HABIT(AnswerTalk)

} // namespace rooftop
