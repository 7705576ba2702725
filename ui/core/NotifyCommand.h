#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"

namespace rooftop {

// One address for each operation. Pointers to functions wouldn't do: equal functions may be merged. Not
// constant, since equal constants may be merged too.
template<auto Operation>
inline char OperationKey;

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
		MakeListeners().Add(MakeNamedListener<Operation>(AsOwner(Operation, object)));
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
	// The object as the operation's class sees it: one address, wherever in the chain of bases the caller stands.
	template<class Function, class Owner>
	static Owner* AsOwner(Function Owner::*, std::type_identity_t<Owner>* object) { return object; }

	template<auto Operation, class Owner>
	static Listener MakeNamedListener(Owner* owner)
	{
		const auto call = [](void* target, Arguments arguments) {
			Owner& object = *static_cast<Owner*>(target);
			if constexpr (std::is_base_of_v<Referable, Owner>)
				if (object.IsGone())
					return;
			auto handler = [&](auto&... args) -> decltype((object.*Operation)(args...)) { return (object.*Operation)(args...); };
			Signature<std::index_sequence_for<Args...>, Args...>::Call(handler, arguments);
		};
		return {owner, call, &OperationKey<Operation>};
	}
};

using ActionCommand = NotifyCommand<>;

} // namespace rooftop
