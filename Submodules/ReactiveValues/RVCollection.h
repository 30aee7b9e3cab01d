/*
 * Keeps a working container beside the snapshot that readers see. modify() edits the working one
 * between becomeDirty() and becomeClean(), and value() brings the snapshot up to date only when it
 * is next read.
 */
#pragma once

#include "ReactiveValues/RVExpression.h"

template <class Container>
class RVCollectionNode final : public RVStoringNode<Container>
{
public:
    RVCollectionNode(Container contents, RVFilter filter)
        : RVStoringNode<Container>(filter), contents_(std::move(contents))
    {
    }

    const Container &value() override
    {
        // contents_ can be ahead of value_ until this runs, and without a change the snapshot is
        // left alone.
        if (this->takeInputChanged())
            this->store(contents_);
        return this->value_;
    }

    const Container &contents() const { return contents_; }
    template <class Change>
    void modify(const Change &change)
    {
        this->becomeDirty();
        change(contents_);
        // Set before becomeClean(), because observers may then read value() at once.
        this->inputChanged_ = true;
        this->becomeClean();
    }

private:
    Container contents_;
};

// An observable container. A value that was read is a snapshot. Not used yet.
template <class Container>
class RVCollection : public RVExpression<Container>
{
public:
    const Container &contents() const { return collection_->contents(); }
    // All mutations by the function are reported as one change.
    template <class Change>
    void modify(const Change &change) const
    {
        const auto collection = collection_; // an observer may destroy this object
        collection->modify(change);
    }
    void clear() const
    {
        modify([](Container &contents) { contents.clear(); });
    }

protected:
    RVCollection(Container contents, RVFilter filter)
        : RVCollection(std::make_shared<RVCollectionNode<Container>>(std::move(contents), filter))
    {
    }

private:
    // The base is initialized first, so it copies the pointer before the member moves it away.
    explicit RVCollection(std::shared_ptr<RVCollectionNode<Container>> collection)
        : RVExpression<Container>(collection), collection_(std::move(collection))
    {
    }

    std::shared_ptr<RVCollectionNode<Container>> collection_;
};
