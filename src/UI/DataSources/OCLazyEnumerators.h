/*
 * Provides sequences that are read by pulling. An enumerator wraps a function that returns the
 * next element or an empty optional, and an enumerable wraps a function that makes enumerators.
 * concat, take and skip read nothing when called; they return a new enumerator that pulls from the
 * old one on demand. Reading the result therefore also advances the original.
 */
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <ranges>

// Produces elements on demand. Copies share their position.
template <class T>
class OCLazyDataSourceEnumerator
{
public:
    using Element = T;
    using Next = std::function<std::optional<T>()>;

    // The function sits behind a shared pointer, so its state is shared too: after one copy reads
    // the first element, another copy gets the second.
    explicit OCLazyDataSourceEnumerator(Next next) : next_(std::make_shared<Next>(std::move(next))) {}

    std::optional<T> next() const { return (*next_)(); }

    OCLazyDataSourceEnumerator concat(const OCLazyDataSourceEnumerator &other) const
    {
        // first is asked again on every call, even after it has ended, so a generator must keep
        // returning empty once it's finished.
        return OCLazyDataSourceEnumerator([first = *this, other]() {
            std::optional<T> element = first.next();
            return element ? element : other.next();
        });
    }
    OCLazyDataSourceEnumerator take(int count) const
    {
        // take(2) reads while count is 2 and then 1. The third call sees 0 and stops without
        // pulling from the source. Resetting count to 0 keeps further calls from counting down
        // without end.
        return OCLazyDataSourceEnumerator(
            [all = *this, count]() mutable { return count-- > 0 ? all.next() : (count = 0, std::nullopt); });
    }
    OCLazyDataSourceEnumerator skip(int count) const
    {
        return OCLazyDataSourceEnumerator([all = *this, count]() mutable {
            // Skipping waits for the first read: skip(2) over a, b, c drops a and b, then returns
            // c. If the source ends early, the loop stops, and clearing count keeps later calls
            // from skipping again.
            while (count > 0 && all.next())
                --count;
            count = 0;
            return all.next();
        });
    }

    // Iterates over the remaining elements.
    class Iterator
    {
    public:
        using value_type = T;
        using difference_type = std::ptrdiff_t;

        // Reads one element ahead, so creating an iterator already consumes from the shared
        // position. Calling begin twice on an enumerator over 1, 2, 3 gives iterators that hold 1
        // and 2.
        explicit Iterator(const OCLazyDataSourceEnumerator &rest) : rest_(rest), element_(rest.next()) {}
        const T &operator*() const { return *element_; }
        Iterator &operator++()
        {
            element_ = rest_.next();
            return *this;
        }
        void operator++(int) { ++*this; }
        friend bool operator==(const Iterator &iterator, std::default_sentinel_t) { return !iterator.element_; }

    private:
        OCLazyDataSourceEnumerator rest_;
        std::optional<T> element_;
    };
    Iterator begin() const { return Iterator(*this); }
    std::default_sentinel_t end() const { return {}; }

private:
    std::shared_ptr<Next> next_;
};

// A sequence that can be enumerated repeatedly, each time from the start.
template <class T>
class OCLazyDataSourceEnumerable
{
public:
    using Make = std::function<OCLazyDataSourceEnumerator<T>()>;

    explicit OCLazyDataSourceEnumerable(Make make) : make_(std::move(make)) {}

    OCLazyDataSourceEnumerator<T> enumerator() const { return make_(); }
    auto begin() const { return make_().begin(); }
    std::default_sentinel_t end() const { return {}; }

private:
    Make make_;
};

// Wraps a generator that returns the next element, or an empty value at the end.
template <class Next>
auto OCLazyDataSourceEnumeratorMake(Next next)
{
    return OCLazyDataSourceEnumerator<typename std::invoke_result_t<Next &>::value_type>(std::move(next));
}

template <std::ranges::input_range Range>
auto OCLazyDataSourceEnumeratorOver(Range range)
{
    using T = std::ranges::range_value_t<Range>;
    // The iterator is only valid for this copy of the range.
    struct Walk
    {
        // Members are initialized in declaration order, so range must stay declared before place,
        // which points into it.
        explicit Walk(Range &&elements) : range(std::move(elements)), place(std::ranges::begin(range)) {}
        Range range;
        std::ranges::iterator_t<Range> place;
    };
    // std::function needs a copyable closure. Sharing Walk lets the closure be copied while place
    // keeps pointing into its own range.
    return OCLazyDataSourceEnumerator<T>([walk = std::make_shared<Walk>(std::move(range))]() -> std::optional<T> {
        if (walk->place == std::ranges::end(walk->range))
            return std::nullopt;
        // Copied before the step, because advancing an input iterator may invalidate what it
        // referred to.
        std::optional<T> element(*walk->place);
        ++walk->place;
        return element;
    });
}

template <class Make>
auto OCLazyDataSourceEnumerableMake(Make make)
{
    return OCLazyDataSourceEnumerable<typename std::invoke_result_t<Make &>::Element>(std::move(make));
}
