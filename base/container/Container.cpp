/*
 * Keeps the bound services in order of binding, files them under the types they can be asked for,
 * and builds them when first needed. A request goes from an Asker to Find, which picks the
 * contract in this container or the nearest parent, then to Get, which returns the finished object
 * or lets the service's home Build it. Build passes a new Asker to the class, so its constructor's
 * arguments take the same path one level deeper. Services with hooks have to be bound before
 * Start, which collects the hooks that the ticks run; Dispose collects its own.
 */
#include "base/container/Container.h"

#include "base/Errors.h"
#include "base/Log.h"

#include <algorithm>

namespace rooftop {

struct Container::Service
{
	const ServiceClass& Class;
	Container& Home;
	std::shared_ptr<const void> Asset = nullptr;
	// Initialised from Asset, so Asset must stay declared before it. A bound instance thus counts
	// as built from the beginning, and a null Object means that there is nothing to reuse yet.
	void* Object = const_cast<void*>(Asset.get());
	BindingId Id = {};
	Service* Former = nullptr; // the single one of this class that was bound before
	bool IsKept = false;
	bool IsEager = false;
	bool IsUnderItself = true; // until it is bound as something else
	bool IsBeingBuilt = false;
};

namespace {

// Sets a value until the end of the block.
template<class T>
class During
{
public:
	During(T& place, T value) : _place(place), _former(std::exchange(place, value)) {}
	// Also runs when an exception leaves the block, so a failed build doesn't leave its service
	// marked as being built.
	~During() { _place = _former; }

private:
	T& _place;
	T _former;
};

std::string NameOf(const Wanted& wanted)
{
	std::string name = wanted.Type.Name();
	if (wanted.Id.Enumeration)
		name += " (" + wanted.Id.Enumeration->Name() + " " + std::to_string(wanted.Id.Value) + ")";
	else if (wanted.Id.Text[0])
		name += " \"" + std::string(wanted.Id.Text) + "\"";
	return name;
}

// "Game > IGameStates (GameStates) > ICoroutineRunner": each asked for the next.
std::string PathTo(const Wanted& wanted, const Asker& last)
{
	std::string path = NameOf(wanted);
	for (const Asker* asker = &last; asker && asker->Type; asker = asker->Outer)
	{
		std::string name = asker->Type->Name();
		if (asker->WantedAs && asker->WantedAs != asker->Type)
			name = asker->WantedAs->Name() + " (" + name + ")";
		path = name + " > " + path;
	}
	return path;
}

bool HasHooks(const ServiceClass& type)
{
	return std::any_of(type.Hooks.begin(), type.Hooks.end(), [](Cast hook) { return hook != nullptr; });
}

bool WantsServices(const Description& kind)
{
	return kind.Record->Construct || (kind.Record->Base && WantsServices(*kind.Record->Base));
}

[[noreturn]] void Refuse(const std::string& reason, const Wanted& wanted, const Asker& asker)
{
	throw InvalidOperationException(reason + ": " + PathTo(wanted, asker) + ".");
}

} // namespace

AnyBinding& AnyBinding::WithId(const BindingId& id)
{
	_service.Id = id;
	return *this;
}

AnyBinding& AnyBinding::Single()
{
	// Place.Single stays the first one, so Former leads there in one step. With A bound as IA and
	// again as IB, both single, the second gets the first as its Former, and asking for IB builds
	// or reuses the first. Instances and getters have no Make and keep their own object.
	Container::Service*& single = _container._places[_service.Class.Type].Single;
	if (!single)
		single = &_service;
	else if (_service.Class.Make)
		_service.Former = single;
	return Cached();
}

AnyBinding& AnyBinding::Cached()
{
	_service.IsKept = true;
	return *this;
}

AnyBinding& AnyBinding::PerInjection()
{
	_service.IsKept = false;
	return *this;
}

AnyBinding& AnyBinding::NonLazy()
{
	_service.IsEager = true;
	return *this;
}

void AnyBinding::AddContract(const TypeKey& type, Cast seenAs)
{
	// Add filed the service under its own class, and the first other contract takes that entry
	// back. It removes the last entry, so no binding of the same class may come between Bind and
	// As.
	if (std::exchange(_service.IsUnderItself, false))
		_container._places[_service.Class.Type].Contracts.pop_back();
	_container._places[&type].Contracts.push_back({&_service, seenAs});
}

void* Asker::Find(const Wanted& wanted) const
{
	// These two need no binding. A service is built with its home as Where, so it gets the
	// container it was bound in, not that of whoever asked for it.
	if (&wanted.Type == &KeyOf<Container>)
		return &Where;
	if (&wanted.Type == &KeyOf<SignalBus>)
		return &Where._signals;
	return Where.Get(Where.Find(wanted, *this), wanted, *this);
}

void* Asker::Find(const TypeKey& type, bool isConst) const { return Find(Wanted{type, isConst, {}}); }

std::shared_ptr<const void> Asker::FindAsset(const Wanted& wanted) const
{
	Container::Contract contract = Where.Find(wanted, *this);
	// Get has to come before Asset is read, since building a getter's service is what fills it.
	// The result shares the asset's ownership but points to the object as seen through the
	// contract.
	const void* object = Where.Get(contract, wanted, *this);
	return {contract.Bound->Asset, object};
}

std::vector<void*> Asker::FindAll(const Wanted& wanted) const
{
	std::vector<void*> found;
	// The parent's come first. Fresh is passed on, so what the parent makes per injection still
	// belongs to this asker.
	if (Where._parent)
		found = Asker{Type, *Where._parent, Fresh, WantedAs, Outer}.FindAll(wanted);
	auto place = Where._places.find(&wanted.Type);
	if (place == Where._places.end())
		return found;
	std::vector<Container::Contract> contracts = place->second.Contracts; // building them may bind more
	for (const Container::Contract& contract : contracts)
		if (contract.Bound->Id == wanted.Id)
			found.push_back(Where.Get(contract, wanted, *this));
	return found;
}

void Asker::CheckLazy(const Wanted& wanted) const
{
	// Only looks the binding up and builds nothing, so two services may still wait for each other
	// through a Lazy.
	if (Where._checksLazies)
		Where.Find(wanted, *this);
}

Container::Container() = default;

// The parent is held by a bare pointer and must outlive the child. Whether lazies are checked is
// copied now; a later change in the parent doesn't reach the child.
Container::Container(Container& parent)
	: _parent(&parent), _signals(&parent._signals), _checksLazies(parent._checksLazies)
{
}

// Dispose comes first, while all services still live. Then _built frees them, before _services
// goes, as it is declared after it.
Container::~Container() { Dispose(); }

AnyBinding Container::Add(const ServiceClass& type, std::shared_ptr<const void> instance)
{
	// Start collects the hooks once, so a later service's would not be called. This also holds for
	// what a constructor binds during Start.
	if (_isStarted && HasHooks(type))
		throw InvalidOperationException(
			type.Type->Name() + " has hooks, so it must be bound before the container starts.");
	// Contracts and bindings keep pointers to the service; a deque leaves them valid when it grows
	// at the end.
	Service& service = _services.emplace_back(Service{type, *this, std::move(instance)});
	// Instances and getters are kept from the outset; a class is made per injection until Single
	// or Cached says otherwise.
	service.IsKept = !type.Make;
	_places[type.Type].Contracts.push_back({&service, nullptr});
	return AnyBinding(*this, service);
}

// The nearest container that has something bound under the type and id.
Container::Contract Container::Find(const Wanted& wanted, const Asker& asker)
{
	// A match here hides those of the parents, so only two in the same container are ambiguous. A
	// type bound here under other ids doesn't end the search.
	for (Container* container = this; container; container = container->_parent)
	{
		auto place = container->_places.find(&wanted.Type);
		if (place == container->_places.end())
			continue;
		const Contract* found = nullptr;
		for (const Contract& contract : place->second.Contracts)
		{
			if (!(contract.Bound->Id == wanted.Id))
				continue;
			if (found)
				Refuse("One is wanted, but several are bound", wanted, asker);
			found = &contract;
		}
		if (found)
			return *found;
	}
	Refuse("Nothing is bound", wanted, asker);
}

void* Container::Get(const Contract& contract, const Wanted& wanted, const Asker& asker)
{
	Service& service = contract.Bound->Former ? *contract.Bound->Former : *contract.Bound;
	if (service.Class.IsConst && !wanted.IsConst)
		Refuse("An authored asset can only be taken as const", wanted, asker);
	// Built by its home, so its own needs are looked up there, even if a child container asked.
	void* object = service.Object ? service.Object : service.Home.Build(service, wanted, asker);
	return contract.SeenAs ? contract.SeenAs(object) : object;
}

void* Container::Build(Service& service, const Wanted& wanted, const Asker& asker)
{
	if (service.IsBeingBuilt)
		Refuse("Services wait for each other, one of them should take a Lazy", wanted, asker);
	During isBeingBuilt(service.IsBeingBuilt, true);

	const ServiceClass& type = service.Class;
	Belongings fresh;
	// A kept service collects what is made for it in its own list; one per injection adds to its
	// asker's. If kept A takes a per-injection B, which takes a kept C, then C enters _built
	// first, followed by B and A, and they are freed as A, B, C. If A's constructor throws, the
	// local list frees B.
	Asker inner{type.Type, *this, service.IsKept ? &fresh : asker.Fresh, &wanted.Type, &asker};
	void* object = nullptr;
	if (type.Make)
	{
		if (!inner.Fresh)
			Refuse("It is made for each asker anew, and here nobody would own it", wanted, asker);
		object = type.Make(inner);
		inner.Fresh->Add(object, type.Free);
	}
	else if (type.Get)
	{
		service.Asset = type.Get(inner);
		object = const_cast<void*>(service.Asset.get());
	}
	// A getter may answer null. Object then stays unset, so the next request asks the getter
	// again.
	if (!object)
		Refuse("Something is bound, but it is missing", wanted, asker);
	if (service.IsKept)
	{
		service.Object = object;
		_built.Add(std::move(fresh));
	}
	return object;
}

Belongings Container::Inject(Polymorphic& object, const Description& kind)
{
	Belongings fresh;
	if (!WantsServices(kind)) // like most of what a scene consists of
		return fresh;
	// CallConstruct reads _injected to learn who owns what is made per injection. The former value
	// returns afterwards, so an injection within another doesn't take over its list.
	During injected(_injected, &fresh);
	Construct(kind, kind.Record->FromPolymorphic(&object));
	return fresh;
}

void Container::Construct(const Description& type, void* record)
{
	const RecordForm& form = *type.Record;
	if (form.Base)
		Construct(*form.Base, form.ToBase(record));
	if (form.Construct)
		form.Construct(record, *this);
}

std::shared_ptr<Polymorphic> Container::CreateKind(const Description& kind)
{
	if (!kind.Record || !kind.Record->Create || !kind.Record->ToPolymorphic)
		throw InvalidOperationException("Nothing can be created of the kind " + std::string(kind.Name) + ".");
	std::shared_ptr<void> record = kind.Record->Make();
	Polymorphic* object = kind.Record->ToPolymorphic(record.get());
	auto belongings = std::make_shared<Belongings>(Inject(*object));
	// Added last and so freed first: the object goes before the services that were made for it
	// alone.
	belongings->Add(new std::shared_ptr<void>(std::move(record)), FreeObject<std::shared_ptr<void>>);
	return {std::move(belongings), object};
}

void Container::ThrowWrongKind(const Description& kind, const TypeKey& wanted)
{
	throw InvalidCastException("The kind " + std::string(kind.Name) + " is no " + wanted.Name() + ".");
}

void Container::Start()
{
	_isStarted = true;
	// Everything is built before the first Initialize runs. The loop goes by index, since binding
	// more invalidates a deque's iterators.
	for (std::size_t i = 0; i < _services.size(); ++i) // a constructor may bind more
	{
		Service& service = _services[i];
		if (!service.IsKept || service.Former || !(service.IsEager || HasHooks(service.Class)))
			continue;
		if (!service.Object)
			Build(service, {*service.Class.Type, true, service.Id}, AsProgram());
		for (Hook hook : {Hook::Initialize, Hook::Tick, Hook::LateTick, Hook::FixedTick})
			AddHooked(hook, service);
	}
	for (const Hooked& hooked : HookedBy(Hook::Initialize))
	{
		try
		{
			// AddHooked stored the address already cast to the interface, so casting the void*
			// straight back is right here.
			static_cast<IInitialize*>(hooked.Object)->Initialize();
		}
		catch (...)
		{
			Log::Current().WriteException(std::current_exception(), hooked.Type->Name());
			throw;
		}
	}
}

void Container::BuildAll()
{
	CheckLazies();
	// Owns the per-injection services until all are built, then frees them; the kept ones stay in
	// _built.
	Belongings fresh;
	for (std::size_t i = 0; i < _services.size(); ++i) // a constructor may bind more
		if (Service& service = _services[i]; !service.Object && !service.Former)
			Build(service, {*service.Class.Type, true, service.Id}, {nullptr, *this, &fresh});
}

void Container::Tick() { Run(Hook::Tick, &ITick::Tick); }

void Container::LateTick() { Run(Hook::LateTick, &ILateTick::LateTick); }

void Container::FixedTick() { Run(Hook::FixedTick, &IFixedTick::FixedTick); }

void Container::Dispose()
{
	if (std::exchange(_isDisposed, true))
		return;
	// Collected only now, so services built after Start, or without it, are disposed too. What was
	// never built has no Object and is skipped.
	for (const Service& service : _services)
		AddHooked(Hook::Dispose, service);
	Run(Hook::Dispose, &IDisposable::Dispose);
	// Later ticks find nothing to call. The services themselves live on until the destructor.
	_hooked = {};
}

// An instance that is bound twice is called once.
void Container::AddHooked(Hook hook, const Service& service)
{
	Cast seenAs = service.Class.SeenAs(hook);
	if (!seenAs || !service.Object)
		return;
	std::vector<Hooked>& hooked = HookedBy(hook);
	void* object = seenAs(service.Object);
	auto isSame = [=](const Hooked& other) { return other.Object == object; };
	if (std::none_of(hooked.begin(), hooked.end(), isSame))
		hooked.push_back({object, service.Class.Type});
}

// The hook and the operation must belong to the same interface, as the cast from void* can't check
// it.
template<class Interface>
void Container::Run(Hook hook, void (Interface::*operation)())
{
	for (const Hooked& hooked : HookedBy(hook))
	{
		try
		{
			(static_cast<Interface*>(hooked.Object)->*operation)();
		}
		catch (...)
		{
			Log::Current().WriteException(std::current_exception(), hooked.Type->Name());
		}
	}
}

} // namespace rooftop
