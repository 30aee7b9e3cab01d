/*
 * Connects view attributes to values computed from named objects. setBinding parses an expression
 * into a Binding and stores it in a table attached to the view; it writes nothing to the view yet.
 * rebindPropertiesTo then walks the view tree with a dictionary and applies the stored bindings.
 * Where observing is on, it also gives a binding an observer, which holds that dictionary and
 * applies the binding again when its key paths change.
 */
#include "ServerDrivenViews/Bindings/SSVBindings.h"

#include "Platform/Views/UIView.h"
#include "ServerDrivenViews/Bindings/SSVBindingObserver.h"
#include "ServerDrivenViews/Bindings/SSVPredicate.h"
#include "ServerDrivenViews/Layouts/SSVAttributes.h"

#include <list>

namespace {

struct Binding
{
    const Field *property;
    std::function<QVariant(const SSVBindingsDictionary &)> evaluate;
    std::vector<SSVKeyPath> keyPaths;
    std::unique_ptr<SSVBindingObserver> observer = {};
    bool isApplying = false;

    void apply(UIView &view, const SSVBindingsDictionary &objects)
    {
        // A layout can bind a property to a path that depends on the same property.
        if (std::exchange(isApplying, true))
            return;
        // If the property refuses the value, such as a number for a label's text, a null is
        // written instead of leaving the value of the previous objects.
        if (!property->write(view, evaluate(objects)))
            property->write(view, {});
        isApplying = false;
    }
};

struct BindingTable
{
    std::list<Binding> bindings; // observers point to their binding
    bool observeBindings = false;
};

const Field *boundProperty(const UIView &view, std::string_view attribute, std::string_view suffix)
{
    if (!attribute.ends_with(suffix))
        return nullptr;
    // "textKeypath" without "Keypath" leaves "text", the name to look up.
    attribute.remove_suffix(suffix.size());
    return findLayoutAttribute(view, attribute);
}

std::optional<Binding> makeBinding(const UIView &view, std::string_view attribute, const QString &expression)
{
    if (const Field *property = boundProperty(view, attribute, "Keypath")) {
        if (const auto path = SSVKeyPath::parse(expression))
            return Binding{property, [path](const auto &objects) { return path->valueIn(objects); }, {*path}};
    } else if (const Field *flag = boundProperty(view, attribute, "Predicate")) {
        // A predicate yields a bool, so it can be bound to Flag properties only.
        if (const auto test = SSVPredicate::parse(expression); test && flag->type.kind == FieldKind::Flag)
            return Binding{flag, [test](const auto &objects) { return test->evaluate(objects); }, test->keyPaths()};
    }
    return {};
}

} // namespace

bool setBinding(UIView &view, std::string_view attribute, const QString &expression)
{
    // Parsed before the table is touched, so an invalid expression leaves an earlier binding in
    // place.
    std::optional<Binding> binding = makeBinding(view, attribute, expression);
    if (!binding)
        return false;
    auto &bindings = view.attached<BindingTable>().bindings;
    // Compared by the field's address, so "hiddenKeypath" and "hiddenPredicate" replace each
    // other. The removed binding takes its observer with it.
    bindings.remove_if([&](const Binding &earlier) { return earlier.property == binding->property; });
    bindings.push_back(std::move(*binding));
    return true;
}

void declareBinding(UIView &view, std::string_view attribute, const QString &expression)
{
    // Called outside the assertion, because Q_ASSERT_X doesn't evaluate its arguments when
    // assertions are disabled.
    [[maybe_unused]] const bool isValid = setBinding(view, attribute, expression);
    Q_ASSERT_X(isValid, std::string(attribute).c_str(), qPrintable(expression));
}

bool hasBinding(const UIView &view, std::string_view property)
{
    const auto *table = view.attachedIfAny<BindingTable>();
    return table && std::ranges::any_of(table->bindings, [&](const Binding &binding) {
               return binding.property->name == property;
           });
}

void setObserveBindings(UIView &view, bool observes)
{
    view.attached<BindingTable>().observeBindings = observes;
}

static void evaluateBindings(UIView &view, BindingTable &table, const std::shared_ptr<SSVBindingsDictionary> &objects)
{
    for (Binding &binding : table.bindings) {
        binding.apply(view, *objects);
        // Read after applying, since a binding may itself write "observeBindings".
        if (!table.observeBindings) {
            binding.observer = nullptr;
        } else if (!binding.observer || binding.observer->object() != objects) {
            // An observer's object is fixed at construction, so another dictionary needs a new
            // observer. With the same dictionary the existing one is kept.
            binding.observer = std::make_unique<SSVBindingObserver>(
                objects, binding.keyPaths,
                guarded(&view, [&view, &binding] { binding.apply(view, *binding.observer->object()); }));
        }
    }
}

void rebindPropertiesTo(UIView &view, const std::shared_ptr<SSVBindingsDictionary> &objects)
{
    if (auto *table = view.attachedIfAny<BindingTable>())
        evaluateBindings(view, *table, objects);
    if (auto *scope = dynamic_cast<SSVBindingScope *>(&view))
        return scope->rebindSubviewPropertiesTo(objects);
    // Iterates over a copy, because applying a binding can change the subviews.
    for (const auto &subview : std::vector(view.subviews()))
        rebindPropertiesTo(*subview, objects);
}
