#pragma once

#include "Platform/Controls/UIControl.h"

#include <map>

// A value for each control state. States without a value fall back to the normal state.
template <class T>
class StateValues
{
public:
    void set(const T &value, unsigned state)
    {
        if (value == T())
            values_.erase(state);
        else
            values_[state] = value;
    }
    bool has(unsigned state) const { return values_.contains(state); }
    T operator[](unsigned state) const
    {
        const auto own = values_.find(state);
        const auto found = own == values_.end() ? values_.find(StateNormal) : own;
        return found == values_.end() ? T() : found->second;
    }

private:
    std::map<unsigned, T> values_;
};
