"""Exports the model for TensorFlow.js, with 16-bit weights: python3 export.py FOLDER"""
import base64
import json
import sys

import numpy as np
import torch
import torch.nn.functional as F

import network
from network import SIDE

STATES = ['steady.pt', 'thin.pt']
nodes, weights, data = [], [], []


def text(value):
    return base64.b64encode(value.encode()).decode()


def ints(*values):
    return {'list': {'i': [str(value) for value in values]}}


def constant(values, exact=False):
    """Stores floats with 16 bits unless they must be `exact`."""
    values = np.asarray(values)
    whole = values.dtype.kind == 'i'
    name, kind = f'constant_{len(weights)}', 'DT_INT32' if whole else 'DT_FLOAT'
    weight = {'name': name, 'shape': list(values.shape), 'dtype': 'int32' if whole else 'float32'}
    if not whole and not exact:
        weight['quantization'] = {'dtype': 'float16', 'original_dtype': 'float32'}
    weights.append(weight)
    data.append(values.astype(np.int32 if whole else np.float32 if exact else np.float16).tobytes())
    shape = {'dim': [{'size': str(size)} for size in values.shape]}
    tensor = {'dtype': kind, 'tensorShape': shape}
    nodes.append({'name': name, 'op': 'Const', 'attr': {'dtype': {'type': kind}, 'value': {'tensor': tensor}}})
    return name


def node(op, *inputs, name=None, **attributes):
    name = name or f'{op}_{len(nodes)}'
    nodes.append({'name': name, 'op': op, 'input': inputs, 'attr': {'T': {'type': 'DT_FLOAT'}, **attributes}})
    return name


CHANNELS_LAST = {'data_format': {'s': text('NHWC')}}
# PyTorch pads each side by one pixel, also for a stride of 2.
margins = constant([[0, 0], [1, 1], [1, 1], [0, 0]])
channels = constant(3)


def convolve(x, kernel, offset, after=None, stride=1):
    if stride == 2:
        x = node('Pad', x, margins)
    return node(
        '_FusedConv2D', x, constant(kernel.detach().permute(2, 3, 1, 0)), constant(offset.detach()),
        strides=ints(1, stride, stride, 1), padding={'s': text('VALID' if stride == 2 else 'SAME')},
        dilations=ints(1, 1, 1, 1), explicit_paddings={'list': {}}, num_args={'i': '1'},
        fused_ops={'list': {'s': [text(step) for step in ['BiasAdd', after] if step]}},
        leakyrelu_alpha={'f': 0.1}, epsilon={'f': 0.0}, **CHANNELS_LAST,
    )


def joined(*inputs):
    return node('ConcatV2', *inputs, channels, N={'i': str(len(inputs))})


def body_nodes(body, picture):
    # The input has the channels red, green and blue, each from 0 to 1.
    mean, spread = [part.flatten().flip(0) / 255 for part in (network.MEAN, network.SPREAD)]
    x = node('Mul', node('Sub', picture, constant(mean, True)), constant(1 / spread, True))

    def step(x, at, stride=1):
        kernel = body.kernels[at] if at else body.kernels[at].flip(1)
        return convolve(x, kernel, body.offsets[at], 'LeakyRelu', stride)

    x = node('PadV2', step(x, 0, 2), margins, constant(np.float32(-1e4), True))
    x = node('MaxPool', x, ksize=ints(1, 3, 3, 1), strides=ints(1, 2, 2, 1), padding={'s': text('VALID')},
             explicit_paddings={'list': {}}, **CHANNELS_LAST)
    a = step(x, 1)
    b = step(a, 2)
    x = joined(step(joined(step(b, 3), b), 4), a)
    seen = [x]
    for first, pairs in network.STAGES:
        a = y = step(x, first, 2)
        for pair in range(pairs):
            b = step(y, first + 1 + 2 * pair)
            y = joined(step(b, first + 2 + 2 * pair), b)
        x = joined(step(y, first + 1 + 2 * pairs), a)
        seen.append(x)
    return seen


def decoder_nodes(decoder, seen):
    def folded(layer):
        """Folds the batch normalization into the convolution before it."""
        convolution, scaling = layer[0], layer[1]
        scale = scaling.weight / torch.sqrt(scaling.running_var + scaling.eps)
        return convolution.weight * scale.view(-1, 1, 1, 1), scaling.bias - scaling.running_mean * scale

    def enlarged(x, side):
        return node('ResizeBilinear', x, constant([side, side]), align_corners={'b': False}, half_pixel_centers={'b': True})

    levels = [convolve(x, *folded(layer)) for x, layer in zip(seen, decoder.inputs)]
    overall = node('Mean', seen[-1], constant([1, 2]), keep_dims={'b': True}, Tidx={'type': 'DT_INT32'})
    x = convolve(overall, decoder.overall.weight, decoder.overall.bias)
    for at in [3, 2, 1, 0]:
        x = enlarged(x, SIDE // 4 // 2 ** at)
        x = convolve(node('Relu', node('AddV2', levels[at], x)), *folded(decoder.blends[at]), 'Relu')
    return enlarged(convolve(x, decoder.answer.weight, decoder.answer.bias), SIDE)


def port(name, depth):
    shape = {'dim': [{'size': str(size)} for size in (1, SIDE, SIDE, depth)]}
    return {name: {'name': f'{name}:0', 'dtype': 'DT_FLOAT', 'tensorShape': shape}}


def load(state):
    decoder = network.Decoder()
    decoder.load_state_dict(torch.load(state))
    return decoder.eval()


def export(folder):
    inputs, outputs = port('picture', 3), port('mask', 1)
    shape = {'shape': inputs['picture']['tensorShape']}
    nodes.append({'name': 'picture', 'op': 'Placeholder', 'attr': {'dtype': {'type': 'DT_FLOAT'}, 'shape': shape}})
    seen = body_nodes(network.Body(), 'picture')
    steady, thin = [decoder_nodes(load(state), seen) for state in STATES]
    # The second decoder only adds points where it is much more certain than the first one is of the opposite.
    both = node('AddV2', *[node('Mul', x, constant(np.float32(weight), True)) for x, weight in [(steady, 0.7), (thin, 0.3)]])
    node('Sigmoid', node('Maximum', steady, both), name='mask')
    model = {
        'format': 'graph-model',
        'signature': {'inputs': inputs, 'outputs': outputs},
        'modelTopology': {'node': nodes, 'versions': {'producer': 1}},
        'weightsManifest': [{'paths': ['weights.bin'], 'weights': weights}],
    }
    with open(f'{folder}/model.json', 'w') as file:
        json.dump(model, file, separators=(',', ':'))
    with open(f'{folder}/weights.bin', 'wb') as file:
        file.write(b''.join(data))
    with open(f'{folder}/sample.json', 'w') as file:
        json.dump(sample_answer(), file)


def sample_answer():
    """Returns the trained model's mask for the picture in segmentation.test.ts, as averages of 8 by 8 parts."""
    down, across = np.mgrid[:SIDE, :SIDE]
    inside = (across - 120) ** 2 + (down - 150) ** 2 < 60 ** 2
    picture = np.stack([np.where(inside, 220 - 60 * at, 60 + 20 * at + across // 8) for at in range(3)])
    with torch.no_grad():
        seen = network.Body()(torch.from_numpy(picture)[None].float() / 255)
        steady, thin = [F.interpolate(load(state)(seen), size=(SIDE, SIDE), mode='bilinear') for state in STATES]
        mask = torch.sigmoid(torch.maximum(steady, 0.7 * steady + 0.3 * thin))
    return [round(part, 3) for part in F.avg_pool2d(mask, SIDE // 8).flatten().tolist()]


export(sys.argv[1])
