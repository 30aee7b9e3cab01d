#pragma once

#include "Platform/Views/UIViewController.h"

class UITextView;

// Edits the user's note for a property. Only Done keeps the changes.
class RZNotesEditingViewController : public UIViewController
{
public:
    RZNotesEditingViewController(const QString &notes, std::function<void(const QString &notes)> done);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

private:
    const std::shared_ptr<UITextView> textViewNotes_;
    const std::function<void(const QString &notes)> done_;
};
