#pragma once

#include "UI/ProfileFields/Cells/RZUserProfileFieldCell.h"

class RZUserProfileField;

class RZUserProfileFieldDelegate
{
public:
    virtual ~RZUserProfileFieldDelegate() = default;
    // The fields that the keyboard's previous and next buttons lead to, or null.
    virtual std::shared_ptr<RZUserProfileField> previousResponderForField(const RZUserProfileField &)
    {
        return nullptr;
    }
    virtual std::shared_ptr<RZUserProfileField> nextResponderForField(const RZUserProfileField &) { return nullptr; }
    // Called before the field takes the focus, which its row can only do while it is visible.
    virtual void fieldBecameFirstResponder(RZUserProfileField &) {}
    virtual void fieldResignedFirstResponder(RZUserProfileField &) {}
};

// One value in the profile's forms: its row, and the keyboard, picker or control that edits it. `fieldValueChanged`
// of the subclasses is called for the user's changes only.
class RZUserProfileField : public Object
{
public:
    const QString &title() const { return title_; }
    virtual void setTitle(const QString &title) { title_ = title; }
    // Its name in analytics events.
    const QString &trackingLabel() const { return trackingLabel_; }
    void setTrackingLabel(const QString &label) { trackingLabel_ = label; }
    void setDelegate(Weak<RZUserProfileFieldDelegate> delegate) { delegate_ = std::move(delegate); }
    RZUserProfileFieldDelegate *delegate() const { return delegate_.get(); }

    // Whether the previous and next buttons lead to it.
    virtual bool canBecomeFirstResponder() const { return false; }
    // Always the same cell.
    virtual std::shared_ptr<RZUserProfileFieldCell> fieldView() const = 0;

    virtual void becomeFirstResponder();
    virtual void resignFirstResponder();

private:
    QString title_, trackingLabel_;
    Weak<RZUserProfileFieldDelegate> delegate_;
};

using RZUserProfileFields = std::vector<std::shared_ptr<RZUserProfileField>>;

enum class FieldDirection { Previous, Next };
// The nearest field on that side that can take the focus, or null.
std::shared_ptr<RZUserProfileField> fieldBeside(const RZUserProfileField &field, const RZUserProfileFields &fields,
                                                FieldDirection direction);

// Scrolls to the field's row, which must be visible to take the focus.
void scrollToField(const RZUserProfileField &field, const IndexPath &path, UITableView &table);
