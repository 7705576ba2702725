#pragma once

#include "base/container/Belongings.h"
#include "base/container/ServiceClass.h"
#include "base/events/SignalBus.h"
#include "base/records/Describe.h"

#include <array>
#include <deque>
#include <memory>
#include <unordered_map>
#include <utility>
#include <vector>

namespace rooftop {

class AnyBinding;
template<class T> class Binding;

// Builds the services of the game and hands each what it asks for:
//
//     container.Bind<UnitFactory>().As<IUnitFactory>().Single();
//     container.Bind<CharacterService>().As<ICharacterService>().PerInjection();
//     container.BindInstance(parent).WithId("Screens_parent");
//     container.BindGetter([](IConfigProviderService& configs) { return configs.Get<LayersConfig>(); });
//
// A service has exactly one constructor. It takes references to what is bound, `Lazy<T>`, `All<T>`, `Named<T,
// Id>`, authored assets (`std::shared_ptr<const T>`), the container and its `SignalBus`. What can't be
// resolved is an error that names the whole path of who asked for what.
//
// Services are built where they are bound, so one of the game never depends on one of a unit. What a
// container built goes with it, the last built first.
class Container
{
public:
	Container();
	explicit Container(Container& parent); // with a child of the parent's signal bus
	Container(const Container&) = delete;
	~Container();

	template<class T>
	Binding<T> Bind() { return Binding<T>(Add(ClassOf<T>)); }

	// Binds an instance that somebody else owns, for as long as the container lives.
	template<class T>
	Binding<T> BindInstance(T& instance)
	{
		return Binding<T>(Add(InstanceClass<T>, Answer<T&>::Hold(instance)));
	}

	template<class T>
	Binding<T> BindInstance(std::shared_ptr<T> instance)
	{
		return Binding<T>(Add(InstanceClass<T>, std::move(instance)));
	}

	// Binds what another service answers when the binding is first needed. The getter captures nothing.
	template<class Getter>
	auto BindGetter(Getter)
	{
		return Binding<typename AnswerOf<Getter>::Type>(Add(GetterClass<Getter>));
	}

	// Finds a service that the container keeps.
	template<class T>
	T& Resolve(const BindingId& id = {}) { return *static_cast<T*>(AsProgram().Find(Wanted::Of<T>(id))); }

	// Finds a service of any kind. One that is made per injection lives as long as the pointer.
	template<class T>
	std::shared_ptr<T> ResolveOwned()
	{
		auto belongings = std::make_shared<Belongings>();
		T& service = Asker{nullptr, *this, belongings.get()}.Find<T>();
		return std::shared_ptr<T>(std::move(belongings), &service);
	}

	template<class T>
	All<T> ResolveAll() { return All<T>(AsProgram()); }

	// A new object of a class that needs no binding. Its constructor takes the arguments given here first,
	// then what the container has. What is made for it alone goes with it.
	template<class T, class... Given>
	std::shared_ptr<T> Create(Given&&... given)
	{
		auto belongings = std::make_shared<Belongings>();
		T* object = MakeObject<T>(Asker{&KeyOf<T>, *this, belongings.get()}, std::forward<Given>(given)...);
		belongings->Add(object, FreeObject<T>);
		return std::shared_ptr<T>(std::move(belongings), object);
	}

	// A new object of a kind that is told at run time, handed its services through `Construct`.
	template<class T>
	std::shared_ptr<T> Create(const Description& kind)
	{
		std::shared_ptr<Polymorphic> object = CreateKind(kind);
		if (auto* wanted = dynamic_cast<T*>(object.get()))
			return std::shared_ptr<T>(std::move(object), wanted);
		ThrowWrongKind(kind, KeyOf<T>);
	}

	// Hands an existing object the services that its `Construct` and those of its bases ask for, the base's
	// first.
	Belongings Inject(Polymorphic& object) { return Inject(object, KindOf(object)); }
	Belongings Inject(Polymorphic& object, const Description& kind); // which is its own

	SignalBus& Signals() { return _signals; }

	// Builds every service that has hooks or isn't lazy, then initialises them. An error ends the start.
	void Start();

	// For tests of a composition: from now on a `Lazy` that nothing is bound for is an error when it is made, not
	// on first use.
	void CheckLazies() { _checksLazies = true; }

	// Checks all that can be asked for: builds one of each service, also of those that nobody asked for yet. An
	// error tells what one of them lacks.
	void BuildAll();

	// An error in one service is logged, and the others go on.
	void Tick();
	void LateTick();
	void FixedTick();

	// The destructor does this at the latest. Do it before bound scene objects go.
	void Dispose();

private:
	friend struct Asker;
	friend class AnyBinding;
	template<class T, class Result, class... Arguments>
	friend void CallConstruct(T& object, Result (T::*construct)(Arguments...), Container& container);

	struct Service;

	struct Contract
	{
		Service* Bound;
		Cast SeenAs; // null for the class itself
	};

	// What is bound under one type.
	struct Place
	{
		std::vector<Contract> Contracts;
		Service* Single = nullptr;
	};

	struct Hooked
	{
		void* Object;
		const TypeKey* Type;
	};

	AnyBinding Add(const ServiceClass& type, std::shared_ptr<const void> instance = nullptr);

	Asker AsProgram() { return {nullptr, *this, nullptr}; }
	Contract Find(const Wanted& wanted, const Asker& asker);
	void* Get(const Contract& contract, const Wanted& wanted, const Asker& asker);
	void* Build(Service& service, const Wanted& wanted, const Asker& asker);

	void Construct(const Description& type, void* record);
	std::shared_ptr<Polymorphic> CreateKind(const Description& kind);
	[[noreturn]] static void ThrowWrongKind(const Description& kind, const TypeKey& wanted);

	std::vector<Hooked>& HookedBy(Hook hook) { return _hooked[static_cast<std::size_t>(hook)]; }
	void AddHooked(Hook hook, const Service& service);

	template<class Interface>
	void Run(Hook hook, void (Interface::*operation)());

	Container* _parent = nullptr;
	SignalBus _signals;
	std::deque<Service> _services; // in order of binding
	std::unordered_map<const TypeKey*, Place> _places;
	std::array<std::vector<Hooked>, static_cast<std::size_t>(Hook::Count)> _hooked;
	Belongings _built;
	Belongings* _injected = nullptr; // takes what is made for the object that is being injected
	bool _checksLazies = false;
	bool _isStarted = false;
	bool _isDisposed = false;
};

// One line of the composition. How many instances there are is said last; unless it is, each asker gets its
// own.
class AnyBinding
{
public:
	// Tells the binding from others of the same type.
	AnyBinding& WithId(const BindingId& id);

	// One instance for all who ask, also where the class is bound a second time.
	AnyBinding& Single();

	// One instance for all who ask for this binding.
	AnyBinding& Cached();

	// A new instance for each asker, which owns it.
	AnyBinding& PerInjection();

	// Built at the start even if nobody asks.
	AnyBinding& NonLazy();

protected:
	friend class Container;

	AnyBinding(Container& container, Container::Service& service)
		: _container(container), _service(service) {}

	void AddContract(const TypeKey& type, Cast seenAs);

private:
	Container& _container;
	Container::Service& _service;
};

template<class T>
class Binding : public AnyBinding
{
public:
	explicit Binding(const AnyBinding& binding) : AnyBinding(binding) {}

	// Binds the service under these types instead of its own, which may be among them.
	template<class... Contracts>
	Binding& As()
	{
		(AddContract(KeyOf<Contracts>, UpcastTo<T, Contracts>), ...);
		return *this;
	}
};

template<class Parameter, class T>
Parameter ArgumentFor(const Asker& asker) { return Argument<T>{asker}; }

template<class T, class Result, class... Arguments>
void CallConstruct(T& object, Result (T::*construct)(Arguments...), Container& container)
{
	struct Call // braces keep the order of the arguments, a function's parentheses don't
	{
		Call(T& object, Result (T::*construct)(Arguments...), Arguments... arguments)
		{
			(object.*construct)(std::forward<Arguments>(arguments)...);
		}
	};
	const Asker asker{&KeyOf<T>, container, container._injected};
	Call{object, construct, ArgumentFor<Arguments, T>(asker)...};
}

} // namespace rooftop
