#pragma once

// Hears that the traveller no longer wants to wait.
class LoadingViewDelegate
{
public:
    virtual ~LoadingViewDelegate() = default;
    virtual void loadingViewCloseButtonPressed() = 0;
};
