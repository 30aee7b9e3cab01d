#pragma once

#include "ReactiveValues/RVActionSink.h"
#include "ReactiveValues/RVDerefNode.h"
#include "ReactiveValues/RVFoldNode.h"
#include "ReactiveValues/RVGateNode.h"
#include "ReactiveValues/RVKVONotifier.h"
#include "ReactiveValues/RVLazyActionSink.h"
#include "ReactiveValues/RVLogicNode.h"
#include "ReactiveValues/RVReduceNode.h"
#include "ReactiveValues/RVVariableNode.h"

// A value that updates when its inputs change:
//
//     const auto alignment = RVProperty<bool>(settings, "isRTL").map(textAlignment);
//     RV::bind<&UILabel::setTextAlignment>(title_, alignment);
//
// Copies share one node, which lives as long as a copy or a dependent expression does.
template <class T>
class RVExpression
{
public:
    using Value = T;

    // Always empty.
    RVExpression() : RVExpression(std::make_shared<RVVariableNode<T>>(T{}, RVFilter::Identity)) {}
    explicit RVExpression(std::shared_ptr<RVValueNode<T>> node) : node_(std::move(node)) {}
    RVExpression(const RVExpression &) = default;
    RVExpression &operator=(const RVExpression &) = default;

    T value() const { return node_->value(); }
    // False while a dependency is changing.
    bool isClean() const { return node_->isClean(); }
    const std::shared_ptr<RVValueNode<T>> &node() const { return node_; }

    template <class Function>
    auto map(Function function, RVFilter filter = RVFilter::None) const
    {
        using R = std::remove_cvref_t<std::invoke_result_t<Function &, const T &>>;
        return RVExpression<R>(std::make_shared<RVReduceNode<R, T>>(
            [function = std::move(function)](const R &, const T &value) { return std::invoke(function, value); },
            filter, *this));
    }
    // The function also receives its previous result (initially empty).
    template <class Function>
    auto stableMap(Function function, RVFilter filter = RVFilter::None) const
    {
        using R = typename decltype(std::function(function))::result_type;
        return RVExpression<R>(std::make_shared<RVReduceNode<R, T>>(std::move(function), filter, *this));
    }

    // Follows this expression while the enabler is true, and keeps the last value while it is false.
    RVExpression gatedBy(const RVExpression<bool> &enabler, T initialValue = {}) const
    {
        return RVExpression(std::make_shared<RVGateNode<T>>(*this, enabler, std::move(initialValue)));
    }

    // For an expression of an expression: the inner expression's value.
    T deref() const { return T(std::make_shared<RVDerefNode<typename T::Value>>(*this)); }

    // For a list of expressions: folds their values, starting with `first`; see RVFoldNode.
    template <class R, class Fold>
    RVExpression<R> foldL(Fold fold, R first, RVFilter filter = RVFilter::None) const
    {
        return foldFrom(RVFoldDirection::LeftToRight, std::move(fold), std::move(first), filter);
    }
    template <class R, class Fold>
    RVExpression<R> foldR(Fold fold, R first, RVFilter filter = RVFilter::None) const
    {
        return foldFrom(RVFoldDirection::RightToLeft, std::move(fold), std::move(first), filter);
    }
    auto foldToArray() const
    {
        using Element = typename T::value_type::Value;
        return foldL([](QList<Element> values, const Element &value, qsizetype, bool &) { return values << value; },
                     QList<Element>());
    }
    RVExpression<bool> foldWithOr() const { return foldUntil(true); }
    RVExpression<bool> foldWithAnd() const { return foldUntil(false); }

    // True for a null pointer, an empty optional or a null string.
    RVExpression<bool> isNil() const
        requires(!std::is_arithmetic_v<T>)
    {
        return map(
            [](const T &value) {
                if constexpr (requires { value.isNull(); })
                    return value.isNull();
                else
                    return !value;
            },
            RVFilter::Equality);
    }
    RVExpression<bool> notNil() const { return !isNil(); }
    RVExpression<bool> isEmpty() const
    {
        return map([](const T &value) { return std::ranges::empty(value); });
    }

    // The action runs with the present value and then with every new one.
    Subscription doEach(std::function<void(const T &value)> action) const
    {
        const auto sink = std::make_shared<RVActionSink<T>>();
        sink->setAction(std::move(action));
        sink->setInput(*this);
        return sink->untilEnded();
    }
    // The action runs with every new value.
    Subscription doChange(std::function<void(const T &value)> action) const
    {
        const auto sink = std::make_shared<RVActionSink<T>>();
        sink->setInput(*this);
        sink->setAction(std::move(action));
        return sink->untilEnded();
    }
    // The action runs immediately and whenever the expression becomes clean, even if unchanged.
    Subscription onClean(std::function<void(const RVExpression &)> action) const
    {
        const auto sink = std::make_shared<RVLazyActionSink<T>>(std::move(action));
        sink->setInput(*this);
        return sink->untilEnded();
    }
    // Makes the object send change notifications for the key whenever this changes.
    Subscription notify(const Object &object, std::string_view key) const
    {
        const auto notifier = std::make_shared<RVKVONotifier>(object, key);
        notifier->setInput(node_);
        return notifier->untilEnded();
    }

    // Compares identity, not values.
    friend bool operator==(const RVExpression &, const RVExpression &) = default;

private:
    template <class Fold, class R>
    RVExpression<R> foldFrom(RVFoldDirection direction, Fold fold, R first, RVFilter filter) const
    {
        using Element = typename T::value_type::Value;
        return RVExpression<R>(
            std::make_shared<RVFoldNode<R, Element>>(*this, std::move(first), std::move(fold), direction, filter));
    }
    RVExpression<bool> foldUntil(bool decidingValue) const
    {
        const auto fold = [decidingValue](bool, const auto &value, qsizetype, bool &stop) {
            stop = bool(value) == decidingValue;
            return stop == decidingValue;
        };
        return foldL(fold, !decidingValue, RVFilter::Equality);
    }

    std::shared_ptr<RVValueNode<T>> node_;
};

RVExpression<bool> operator!(const RVExpression<bool> &expression);
// Short-circuits like the built-in operators.
RVExpression<bool> operator&&(const RVExpression<bool> &first, const RVExpression<bool> &second);
RVExpression<bool> operator||(const RVExpression<bool> &first, const RVExpression<bool> &second);
