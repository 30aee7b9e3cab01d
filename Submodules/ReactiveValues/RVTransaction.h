#pragma once

#include "ReactiveValues/RVExpression.h"

// Groups several changes into one. Its nodes stay dirty from the first start to the last stop. Not used yet.
class RVTransaction
{
public:
    RVTransaction() = default;
    RVTransaction(const RVTransaction &) = delete;
    RVTransaction &operator=(const RVTransaction &) = delete;
    ~RVTransaction();

    void start();
    void stop();

    template <class T>
    void addReactive(const RVExpression<T> &expression)
    {
        add(expression.node());
    }
    template <class T>
    void removeReactive(const RVExpression<T> &expression)
    {
        remove(*expression.node());
    }

    // The expressions, then the function that changes them: RVTransaction::wrap(mode, region, [&] { ... });
    template <class... Arguments>
    static void wrap(const Arguments &...expressionsAndChange)
    {
        RVTransaction transaction;
        transaction.start();
        const auto take = [&transaction](const auto &argument) {
            if constexpr (std::invocable<decltype(argument)>)
                argument();
            else
                transaction.addReactive(argument);
        };
        (take(expressionsAndChange), ...);
    }

private:
    void add(std::shared_ptr<RVNode> node);
    void remove(const RVNode &node);
    void close();

    unsigned depth_ = 0;
    std::vector<std::shared_ptr<RVNode>> nodes_;
};
