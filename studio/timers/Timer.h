#pragma once

#include "base/Ref.h"
#include "studio/preferences/StorageData.h"
#include "studio/timers/TimerManager.h"

namespace rooftop {

// Counts down to a moment that the preferences keep under the timer's name, so that it goes on while the game is
// closed:
//
//     TimerManager::Timer _cooldown{"ShopView", 60, false, false};
//
//     _update = _cooldown.TimerUpdateAction.Subscribe([this](int seconds) { ShowTime(seconds); });
//     _cooldown.Start(Duration::FromMinutes(5));
class TimerManager::Timer : public Referable
{
public:
	// With `autoRegisterNextTrigger` each trigger plans the next one, `delayInSeconds` later.
	explicit Timer(std::string timerName = "timerUniqueName", int delayInSeconds = 60,
		bool autoRegisterNextTrigger = false, bool autoStartTimer = false);
	~Timer() { Stop(); }

	Event<> TimerTriggerAction;
	Event<int> TimerUpdateAction; // the seconds left, once a second

	// Goes on to the moment that was set last, perhaps in an earlier run.
	void Start();
	void Start(Duration span);
	void Stop();
	bool IsStarted() const { return _startedAt != nullptr; }

	// Tells its listeners the whole seconds left, and answers them. With less than one second left it triggers.
	int Tick();

	// Whole seconds to the moment of the trigger, negative once it has passed.
	int Seconds();

	// The moment of the next trigger, in universal time.
	DateTimeStorageData& TriggerDate() { return _nextTimerTrigger; }
	void SetNextTriggerTime(DateTime time) { _nextTimerTrigger.SetValue(time); }
	void RegisterNextTriggerDate();

	// The time left, as hours {0}, minutes {1} and seconds {2}. Whole days are left out.
	std::string GetFormatedTime(std::string_view format);

private:
	friend class TimerManager;

	void Trigger();

	// Answers whether the timer still exists, since a listener may destroy it.
	template<class... Arguments>
	bool Tell(Event<Arguments...>& event, const Arguments&... arguments);

	std::string _timerName;
	int _delayInSeconds;
	bool _autoRegisterNextTrigger;
	DateTimeStorageData _nextTimerTrigger;
	TimerManager* _startedAt = nullptr;
};

} // namespace rooftop
