#pragma once

#include "ReactiveValues/RVExpression.h"
#include "ReactiveValues/RVPropertyNode.h"

#include <map>

// Observes an object's property or key path: RVProperty<bool>(settings, "isRTL"). Expressions for the same property
// share one observation. Always empty for a null object.
template <class T>
class RVProperty : public RVExpression<T>
{
public:
    RVProperty(const std::shared_ptr<const Object> &object, std::string_view path)
        : RVExpression<T>(object ? nodeFor(object, path) : RVExpression<T>())
    {
    }

private:
    using Known = std::map<std::string, std::weak_ptr<RVPropertyNode<T>>, std::less<>>;

    static RVExpression<T> nodeFor(const std::shared_ptr<const Object> &object, std::string_view path)
    {
        if (const auto *host = dynamic_cast<const RVPropertyHost *>(object.get())) {
            if (auto own = std::dynamic_pointer_cast<RVValueNode<T>>(host->reactive(path)))
                return RVExpression<T>(std::move(own));
        }
        auto &known = object->template attached<Known>()[std::string(path)];
        auto node = known.lock();
        if (!node) {
            node = std::make_shared<RVPropertyNode<T>>(object, path);
            known = node;
        }
        return RVExpression<T>(std::move(node));
    }
};
