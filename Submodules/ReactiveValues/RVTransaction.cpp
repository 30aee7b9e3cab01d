/*
 * Holds one dirty reason on each node while depth_ is above zero; nested starts and stops only
 * count.
 */
#include "ReactiveValues/RVTransaction.h"

#include <algorithm>

RVTransaction::~RVTransaction()
{
    if (depth_ > 0)
        close();
}

void RVTransaction::start()
{
    if (depth_++ > 0)
        return;
    for (const auto &node : nodes_)
        node->becomeDirty();
}

void RVTransaction::stop()
{
    if (depth_ > 0 && --depth_ == 0)
        close();
}

void RVTransaction::close()
{
    // Zeroed first, so that a node added by an observer during the loop isn't made dirty with no
    // stop to follow.
    depth_ = 0;
    const auto nodes = nodes_; // an observer may add nodes
    for (const auto &node : nodes)
        node->becomeClean();
}

void RVTransaction::add(std::shared_ptr<RVNode> node)
{
    if (depth_ > 0)
        node->becomeDirty();
    nodes_.push_back(std::move(node));
}

void RVTransaction::remove(const RVNode &node)
{
    const auto found = std::ranges::find(nodes_, &node, &std::shared_ptr<RVNode>::get);
    if (found == nodes_.end())
        return;
    // Keeps the node alive past its removal from the list.
    const auto removed = *found;
    nodes_.erase(found);
    if (depth_ > 0)
        removed->becomeClean();
}
