#pragma once

#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"

class UIView;

// Declares a binding from a layout attribute: "textKeypath" binds the property "text" to a key path, and
// "hiddenPredicate" the boolean property "hidden" to a predicate. It replaces an earlier binding of that property.
// Returns false if the view has no such property or the expression is invalid.
[[nodiscard]] bool setBinding(UIView &view, std::string_view attribute, const QString &expression);
// For shipped layouts, where an invalid binding is a programming error.
void declareBinding(UIView &view, std::string_view attribute, const QString &expression);
bool hasBinding(const UIView &view, std::string_view property);

// Whether the view's bindings follow changes of the bound objects. Takes effect at the next rebind.
void setObserveBindings(UIView &view, bool observes);

// Evaluates the bindings of a view and its descendants, parents first.
void rebindPropertiesTo(UIView &view, const std::shared_ptr<SSVBindingsDictionary> &objects);

// Implemented by views that decide which objects their subviews are bound to.
class SSVBindingScope
{
public:
    virtual ~SSVBindingScope() = default;
    // Called after the view's own bindings have been evaluated.
    virtual void rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects) = 0;
};
