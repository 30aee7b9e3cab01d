#pragma once

#include "Platform/Foundation/Weak.h"
#include "ReactiveValues/RVSink.h"

#include <string>

// Sends an object's will-change and did-change notifications when an expression becomes dirty and clean.
class RVKVONotifier final : public RVSink
{
public:
    RVKVONotifier(const Object &object, std::string_view key) : object_(&object), key_(key) {}
    ~RVKVONotifier() override;

    void setInput(std::shared_ptr<RVNode> input) { connect(std::move(input)); }

private:
    void inputWillChange() override;
    void inputSettled(bool isNewInput) override;

    const Weak<const Object> object_;
    const std::string key_;
    bool isAnnounced_ = false;
};
