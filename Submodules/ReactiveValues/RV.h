/*
 * Builds new expressions out of existing ones by wrapping them in nodes. Choosing between
 * expressions works in two steps: a map yields an expression, and deref() follows whichever one it
 * currently yields. bind() ends such a chain by connecting it to a setter's sink on the target
 * object.
 */
#pragma once

#include "ReactiveValues/RVExpression.h"
#include "ReactiveValues/RVPropertySink.h"

#include <map>

// Combines expressions and binds them to setters.
class RV
{
public:
    // Each call makes a separate node, so two constants with the same value do not compare equal.
    template <class T>
    static RVExpression<T> constant(T value)
    {
        return RVExpression<T>(std::make_shared<RVVariableNode<T>>(std::move(value), RVFilter::Identity));
    }

    // Takes the inputs followed by a function of their values: RV::reduce(service, name, greeting).
    template <class... Arguments>
    static auto reduce(const Arguments &...inputsAndFunction)
    {
        return reduce(RVFilter::None, inputsAndFunction...);
    }
    template <class... Arguments>
    static auto reduce(RVFilter filter, const Arguments &...inputsAndFunction)
    {
        constexpr size_t inputs = sizeof...(Arguments) - 1;
        // The function comes after a parameter pack and can't be deduced separately there, so the
        // arguments are indexed: for reduce(a, b, f), inputs is 2, indexes 0 and 1 pick a and b,
        // and element 2 is f.
        const auto all = std::tie(inputsAndFunction...);
        return [&]<size_t... index>(std::index_sequence<index...>) {
            return reduced(filter, std::get<inputs>(all), std::get<index>(all)...);
        }(std::make_index_sequence<inputs>());
    }

    // Short-circuits.
    static RVExpression<bool> allOf(const QList<RVExpression<bool>> &inputs);
    static RVExpression<bool> anyOf(const QList<RVExpression<bool>> &inputs);

    template <class T>
    static RVExpression<T> ifThenElse(const RVExpression<bool> &condition, const RVExpression<T> &then,
                                      const std::type_identity_t<RVExpression<T>> &otherwise)
    {
        // With the same node on both sides the condition can't matter, so no nodes are added.
        if (then == otherwise)
            return then;
        return condition.map([then, otherwise](bool holds) { return holds ? then : otherwise; }).deref();
    }

    template <class T, class Key>
    static RVExpression<T> switchOn(const RVExpression<Key> &key,
                                    const std::type_identity_t<std::map<Key, RVExpression<T>>> &cases,
                                    const RVExpression<T> &otherwise = {})
    {
        // otherwise is captured once, so moving between two unmatched keys keeps the same node.
        const auto chosen = [cases, otherwise](const Key &key) {
            const auto found = cases.find(key);
            return found == cases.end() ? otherwise : found->second;
        };
        return key.map(chosen).deref();
    }

    template <class T>
    static RVExpression<QList<T>> concat(const QList<RVExpression<QList<T>>> &lists)
    {
        // The set of lists is fixed, but their contents may change: [1, 2] and [3] give [1, 2, 3].
        return constant(lists).foldL(
            [](QList<T> all, const QList<T> &list, qsizetype, bool &) { return std::move(all) << list; }, QList<T>());
    }

    // RV::bind<&UIView::setHidden>(badge, !isLumaro) lasts until the badge is destroyed or that setter is bound again.
    template <auto setter, class Target, class T>
    static void bind(const Target &target, const RVExpression<T> &expression)
    {
        using Sink = RVPropertySink<setter>;
        auto *object = std::to_address(target);
        if (!object)
            return;
        // Equal types connect directly; others need an extra node that converts implicitly.
        if constexpr (std::is_same_v<T, typename Sink::Value>)
            Sink::of(*object).setInput(expression);
        else
            Sink::of(*object).setInput(expression.map([](const T &value) -> typename Sink::Value { return value; }));
    }

private:
    template <class Function, class... Inputs>
    static auto reduced(RVFilter filter, const Function &function, const Inputs &...inputs)
    {
        using R = std::remove_cvref_t<std::invoke_result_t<const Function &, const typename Inputs::Value &...>>;
        // The node also passes its previous result first, which the wrapper drops.
        return RVExpression<R>(std::make_shared<RVReduceNode<R, typename Inputs::Value...>>(
            [function](const R &, const typename Inputs::Value &...values) { return std::invoke(function, values...); },
            filter, inputs...));
    }
};
