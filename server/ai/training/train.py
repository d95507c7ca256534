"""Trains a decoder and saves its state once a minute: python3 train.py STATE MINUTES WORKERS"""
import collections
import multiprocessing
import os
import sys
import time

import numpy as np
import torch
import torch.nn.functional as F

import network

BATCH = 16
# The number of pictures whose backbone features are kept in memory. Each is used a few times.
KEPT = 1400


def make_pictures(made, seed, thin):
    torch.set_num_threads(1)
    torch.manual_seed(seed)
    import pictures

    body = network.Body()
    while True:
        picture, shape = pictures.batch(4, thin)
        with torch.no_grad():
            seen = [*body(picture), F.interpolate(shape, size=(network.SIDE // 4,) * 2, mode='area')]
        for parts in zip(*[part.half().numpy() for part in seen]):
            made.put(parts)


def loss_of(answer, shape):
    sure = torch.sigmoid(answer)
    common = (sure * shape).sum((1, 2, 3))
    overlap = (common + 20) / ((sure + shape).sum((1, 2, 3)) - common + 20)
    return F.binary_cross_entropy_with_logits(answer, shape) + 0.5 * (1 - overlap).mean()


def train(state, minutes, made):
    torch.set_num_threads(1)
    decoder = network.Decoder().to(memory_format=torch.channels_last)
    if os.path.exists(state):
        decoder.load_state_dict(torch.load(state))
    optimizer = torch.optim.AdamW(decoder.parameters(), weight_decay=1e-3)

    kept = collections.deque(maxlen=KEPT)
    pictures, steps, average = 0, 0, None
    start = last = time.time()
    while (done := (time.time() - start) / 60 / minutes) < 1:
        while len(kept) < 4 * BATCH or (not made.empty() and pictures < 20 * steps + 8 * BATCH):
            kept.append(made.get())
            pictures += 1

        # The learning rate falls towards the end.
        rate = min(1, steps / 30 + 0.05) * (0.02 + 0.49 * (1 + np.cos(np.pi * done)))
        optimizer.param_groups[0]['lr'] = 1e-3 * rate
        chosen = zip(*[kept[at] for at in np.random.randint(0, len(kept), BATCH)])
        *seen, shape = [torch.from_numpy(np.stack(parts)).float() for parts in chosen]
        if np.random.rand() < 0.5:
            *seen, shape = [part.flip(3) for part in [*seen, shape]]
        loss = loss_of(decoder([part.contiguous(memory_format=torch.channels_last) for part in seen]), shape)
        optimizer.zero_grad()
        loss.backward()
        optimizer.step()

        steps += 1
        average = loss.item() if average is None else 0.97 * average + 0.03 * loss.item()
        if time.time() - last > 60:
            last = time.time()
            print(f'{(last - start) / 60:.0f} min, {steps} steps, {pictures} pictures, loss {average:.3f}', flush=True)
            torch.save(decoder.state_dict(), state)
    torch.save(decoder.state_dict(), state)


if __name__ == '__main__':
    state, minutes, workers = sys.argv[1], float(sys.argv[2]), int(sys.argv[3])
    made = multiprocessing.Queue(60)
    for worker in range(workers):
        multiprocessing.Process(target=make_pictures, args=(made, int(time.time()) + worker, 'thin' in state), daemon=True).start()
    train(state, minutes, made)
