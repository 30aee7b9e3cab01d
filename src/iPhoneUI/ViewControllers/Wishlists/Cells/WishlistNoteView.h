#pragma once

#include "Platform/Controls/PressableControl.h"

class UILabel;

// A strip with the user's note, or an invitation to write one. Shown only in the catalogue.
class WishlistNoteView : public PressableControl
{
public:
    static constexpr double noteViewHeight = 60;

    WishlistNoteView();

    void setNote(const QString &note);

protected:
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<UILabel> noteLabel_;
};
