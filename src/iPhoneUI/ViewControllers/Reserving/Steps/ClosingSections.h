#pragma once

#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

// The sections that end the last step: the bonus programme and the terms. A typed member number survives a rebuild.
class ClosingSections
{
public:
    explicit ClosingSections(std::shared_ptr<Resvana> stay) : stay_(std::move(stay)) {}

    void appendTo(FormSections &sections);
    void saveToResvana() const;
    // Takes effect with the next appendTo().
    void forgetMemberNumber() { memberNumber_ = nullptr; }

private:
    const std::shared_ptr<Resvana> stay_;
    std::shared_ptr<ResvanaDetail> memberNumber_;
};
