#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"

namespace rooftop {

// What a view model can be told to do, and what others do about it:
//
//     viewModel->TryShow.AddListener<&LoadingMediator::OnTryShow>(this);
//
// Unlike an event it runs the list that it started with: who is removed meanwhile still hears it, but a thing
// that was destroyed doesn't.
template<class... Args>
class NotifyCommand : AnyEvent
{
public:
	void Execute(const Args&... args)
	{
		if (_listeners)
			_listeners->Raise(std::array<const void*, sizeof...(Args)>{&args...}.data());
	}

	// A listener that is there already moves to the end. The object must remove itself before its memory goes.
	template<auto Operation>
	void AddListener(auto* object)
	{
		RemoveListener<Operation>(object);
		MakeListeners().Add(MakeOwn<Operation>(AsOwner(Operation, object)));
	}

	template<auto Operation>
	void RemoveListener(auto* object)
	{
		if (_listeners)
			_listeners->RemoveFromNextRound(AsOwner(Operation, object), &OperationKey<Operation>);
	}

	// For any other handler, which hears nothing once its subscription has ended.
	template<class Handler>
	Subscription Subscribe(Handler handler)
	{
		return MakeListeners().Subscribe(MakeListener<Args...>(std::move(handler)));
	}

private:
	template<auto Operation, class Owner>
	static Listener MakeOwn(Owner* owner)
	{
		Listener listener = MakeNamedListener<Operation, Args...>(owner);
		if constexpr (std::is_base_of_v<Referable, Owner>)
			listener.Call = [](void* target, Arguments arguments) {
				if (!static_cast<Owner*>(target)->IsGone())
					CallNamed<Operation, Owner, Args...>(target, arguments);
			};
		return listener;
	}
};

using ActionCommand = NotifyCommand<>;

} // namespace rooftop
