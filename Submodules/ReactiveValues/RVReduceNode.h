/*
 * Caches a function of several inputs, called only on a read after an input has reported a change.
 * The function also receives the cached result, which starts as R{}.
 */
#pragma once

#include "ReactiveValues/RVInput.h"

#include <functional>
#include <tuple>

// Computes a value from its inputs and, optionally, its previous result.
template <class R, class... Inputs>
class RVReduceNode final : public RVStoringNode<R>
{
public:
    using Function = std::function<R(const R &last, const Inputs &...values)>;

    RVReduceNode(Function function, RVFilter filter, const RVExpression<Inputs> &...inputs)
        : RVStoringNode<R>(filter), function_(std::move(function))
    {
        std::apply([&](auto &...own) { (own.follow(*this, inputs), ...); }, inputs_);
    }

    const R &value() override
    {
        if (this->mustReadInputs()) {
            // All inputs are read before the flag is taken, because reading is what makes them
            // report.
            std::apply([](const auto &...input) { (void(input.value()), ...); }, inputs_);
            if (this->takeInputChanged()) {
                // With last + value, reading after inputs 2 and 3 gives 2, then 5. If the 2 is
                // never read, the result is 3.
                this->store(std::apply(
                    [this](const auto &...input) { return function_(this->value_, input.value()...); }, inputs_));
            }
        }
        return this->value_;
    }

private:
    void forEachInput(const std::function<void(const RVNode &input)> &visit) const override
    {
        std::apply([&](const auto &...input) { (visit(*input.node()), ...); }, inputs_);
    }

    const Function function_;
    std::tuple<RVInput<Inputs>...> inputs_;
};
